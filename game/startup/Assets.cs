namespace Wendlow;

/// Every screen and object of one run of the game. A new run begins with a new one, so nothing is left over.
/// Each feature adds its catalogue as a property, in a part of this class that lies beside that catalogue.
public sealed partial class Assets
{
    readonly Catalogue _catalogue = new();

    /// Known once the files have been read.
    public GameContent Content { get; set; } = null!;

    /// What any feature has of this kind. Complete after `MakeAll`.
    public IEnumerable<T> All<T>() => _catalogue.All<T>();

    /// Makes everything once, so that a name given twice or a forgotten wire is found at the start and not in play.
    public void MakeAll()
    {
        foreach (var feature in typeof(Assets).GetProperties().Where(it => !it.CanWrite))
            foreach (var entry in feature.PropertyType.GetProperties())
                entry.GetValue(feature.GetValue(this));
        foreach (var wire in _catalogue.LooseWires())
            Log.Error($"{wire} is not set.");
    }
}
