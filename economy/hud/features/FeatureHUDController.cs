namespace Tallymar.Hud;

/// Stock: stands for the owner of a `FeatureHUDContainer` where a screen is asked for. It has no view and nothing to do.
public sealed class FeatureHUDController : ViewController;
