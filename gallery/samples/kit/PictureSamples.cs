/*
 * Lists every picture of three archive folders in scrolling grids. The public methods differ only
 * in folder, number of columns and name prefix; Sheet does the work.
 */
namespace Gallery.Samples;

/// All icons, drawings and flags of the game.
static class PictureSamples
{
    public static Node2D Icons() => Sheet("icons", 15, "");

    public static Node2D Drawings() => Sheet("art", 4, "art:");

    public static Node2D Flags() => Sheet("flags", 14, "flag:");

    static Spread Sheet(string folder, int columns, string prefix) => new()
    {
        Children =
        [
            new ScrollView
            {
                // Finds the files by folder and extension, so new pictures appear by themselves. A
                // file such as "flags/pt.png" is asked for as "flag:pt"; the folder path is
                // dropped, so files must lie directly in the folder. Flags are the only ones
                // without the die-cut look.
                Content = new Grid
                {
                    Columns = columns,
                    Least = Canvas.Width / columns - Gaps.XS,
                    Gap = new(Gaps.XS),
                    Padding = Gaps.M,
                    Children =
                    [
                        .. from file in Archive.Names
                           where file.StartsWith(folder + "/") && file.EndsWith(".png")
                           select new Image(Picture.Shipped(prefix + Path.GetFileNameWithoutExtension(file))) { DieCut = prefix != "flag:" },
                    ],
                },
            },
        ],
    };
}
