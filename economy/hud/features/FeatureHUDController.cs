namespace Tallymar.Hud;

/// Stock: the screen that a plain list of running features belongs to. It has no view and nothing to do.
public sealed class FeatureHUDController : ViewController;
