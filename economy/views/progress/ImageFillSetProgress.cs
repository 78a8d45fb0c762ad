namespace Tallymar;

/// Fills a picture, a bar or a ring as far as the share goes.
public sealed class ImageFillSetProgress(Action<float> setFill) : ISetProgress
{
    public ImageFillSetProgress(Image? image) : this(fill => image?.Fill = fill)
    {
    }

    public void SetProgress(float t) => setFill(t);
}
