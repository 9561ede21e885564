import { IMAGE_SRC } from '#/constants/images';
import { SvThemeImage } from '#/kit';

/** Only the vertical logo exists: without `verticalLogo` nothing is rendered. */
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
