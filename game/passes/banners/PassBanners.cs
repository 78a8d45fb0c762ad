namespace Wendlow;

/// Which passes have a banner, and the screen to which it leads.
static class PassBanners
{
    public static List<FeatureContentTuple> Among(List<FeatureContentTuple> features, ItemVisualsHandle visuals) =>
        features.FindAll(feature => feature.FeatureContent is IPassContent and ScriptableObjectItemConfig pass && pass.HasItemVisualConfig(visuals.Name));

    /// The screen to which the banner leads, ready for its season.
    public static IViewController? ScreenOf(FeatureContentTuple pass, ItemVisualsHandle visuals)
    {
        if (visuals.GetVisualConfig(pass.FeatureContent)?.OnClickViewController is IGameEventPopupController popup and IViewController screen)
        {
            popup.Init(pass);
            return screen;
        }
        Log.Error($"PassViewController.InternalPush: cannot push {pass.FeatureContent} on click, no IGameEventPopupController found.");
        return null;
    }
}
