import { IMAGE_SRC } from '#/constants/images';
import { SvThemeImage } from '#/kit';

/** The only form that pages ask for is the vertical one. */
export const Logo = ({ verticalLogo }: { verticalLogo?: boolean }) =>
  verticalLogo ? (
    <SvThemeImage
      dark={IMAGE_SRC.LOGO.VERTICAL_DARK}
      light={IMAGE_SRC.LOGO.VERTICAL_LIGHT}
      width={154}
      height={89}
      alt="Sorvena"
    />
  ) : null;
