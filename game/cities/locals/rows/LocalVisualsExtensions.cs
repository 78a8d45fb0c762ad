namespace Wendlow;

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
}
