namespace Tallymar;

/// One mark of a row that counts in pictures.
public sealed class SpriteFillImageItemView(Picture? picture) : Image(picture);
