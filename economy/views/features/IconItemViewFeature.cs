namespace Tallymar;

/// <summary>
/// Each Init replaces the picture with the new look's icon.
/// </summary>
public sealed class IconItemViewFeature(Image icon) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => icon.Picture = visuals.Icon;
}
