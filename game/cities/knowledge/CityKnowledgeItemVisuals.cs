namespace Wendlow;

/// How the knowledge of a city looks. While the city is loaded its flag may stand for it.
public sealed class CityKnowledgeItemVisuals(string? flagIconURL, IItemVisualConfig visualConfig) : TemplatedVisuals(visualConfig)
{
    Picture? _overrideIcon;

    public string? FlagIconURL => flagIconURL;

    public override Picture? Icon => _overrideIcon is { Alive: true } ? _overrideIcon : base.Icon;

    public void OverrideIcon(Picture? sprite) => _overrideIcon = sprite;
}
