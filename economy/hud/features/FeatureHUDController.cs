// The screens' framework has classes of the same names, so these are not known everywhere.
namespace Tallymar.Hud;

/// The screen that a plain list of running features belongs to. It has no view and nothing to do.
public sealed class FeatureHUDController : ViewController;
