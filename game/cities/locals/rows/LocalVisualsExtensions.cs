namespace Wendlow;

/// What all views of a local ask of her looks.
public static class LocalVisualsExtensions
{
    /// Null, and a line in the log, for a local who has no looks.
    public static HelpCityPersonItemVisuals? FindVisuals(this HelpCityPersonItemConfig local)
    {
        var visuals = local.GetItemVisualConfig(VisualContexts.Usual) as HelpCityPersonItemVisuals;
        if (visuals == null)
            Log.Error("No visuals found for person " + local.TypeName);
        return visuals;
    }

    /// Her colour, strong enough to stand out of a hollow in the paper.
    public static SKColor Accent(this HelpCityPersonItemVisuals visuals) => SKColor.FromHsl(visuals.Color.Hue, 76, 56);
}
