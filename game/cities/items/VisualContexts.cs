namespace Wendlow;

/// The places for which the things of a city have looks. The names are compared exactly; for any other the first look serves.
public static class VisualContexts
{
    /// Of locals, jobs and souvenirs.
    public const string Usual = "default";

    /// A landmark cut out; the knowledge of a city.
    public const string Item = "DefaultItemVisuals";

    /// A landmark in its place, in a square, and blurred; the last also a job in the passport.
    public const string Photo = "CollectItemVisuals", Icon = "IconItemVisuals", Background = "BackgroundItemVisuals";

    public static ItemVisualsHandle Handle(string context) => new() { Name = context };

    /// Asks the type itself, so a handle made by `Handle` will do, too: only those of the catalogues are told the looks of all types.
    public static IItemVisualConfig? LookOf(this ItemVisualsHandle visuals, IItemFactory? type) =>
        (type as IItemVisualConfigProvider)?.GetItemVisualConfig(visuals.Name);

    /// A template that says nothing but its place and, if anything, a picture.
    public static ItemVisualConfig Template(string context, Picture? icon = null) => new() { VisualsHandle = Handle(context), Icon = icon };
}
