namespace Tallymar.Hud;

/// The screen that a plain list of running features belongs to. It has no view and nothing to do.
public sealed class FeatureHUDController : ViewController;
