using System.Runtime.CompilerServices;

namespace Wendlow;

public static class Places
{
    /// Makes a place in which items are shown only by looks that were made for it. Those looks know it by `name`.
    public static ItemVisualsHandle Place(this Catalogue assets, string name, Action<ItemVisualsHandle>? configure = null,
        [CallerMemberName] string asset = "", [CallerFilePath] string file = "") => assets.Get<ItemVisualsHandle>(it =>
    {
        it.Name = name;
        it.SkipDefault = true;
        configure?.Invoke(it);
    }, asset, file);
}
