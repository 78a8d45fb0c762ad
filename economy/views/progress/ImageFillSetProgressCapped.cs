namespace Tallymar;

/// For a picture that is full before its end, such as a dial that is open at the bottom.
public sealed class ImageFillSetProgressCapped(Image? image, float capMultiplier) : ISetProgress
{
    public void SetProgress(float t) => image?.Fill = capMultiplier * t;
}
