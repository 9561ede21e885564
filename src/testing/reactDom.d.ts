/** The little of the browser renderer that tests use; its own types are not installed. */
declare module 'react-dom/client' {
  export const createRoot: (container: Element) => {
    render(element: import('react').ReactNode): void;
    unmount(): void;
  };
}
