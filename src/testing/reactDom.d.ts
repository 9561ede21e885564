/** The part of `react-dom/client` that tests use; the package's types are not installed. */
declare module 'react-dom/client' {
  export const createRoot: (container: Element) => {
    render(element: import('react').ReactNode): void;
    unmount(): void;
  };
}
