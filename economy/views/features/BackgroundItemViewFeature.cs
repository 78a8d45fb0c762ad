namespace Tallymar;

/// The picture behind the item; its own where the look has no other.
public sealed class BackgroundItemViewFeature(Image background) : IItemViewFeature
{
    public Image Background => background;

    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) =>
        background.Picture = visuals is IItemBackgroundVisualConfig look ? look.Background : visuals.Icon;
}
