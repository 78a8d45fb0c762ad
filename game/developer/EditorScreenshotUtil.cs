using System.Globalization;

namespace Wendlow;

/// For developers: the P key saves what the window shows.
public sealed class EditorScreenshotUtil : Node
{
    /// Asked at each press, since the document may make her a developer.
    public Func<bool> IsAvailable { get; init; } = () => true;

    protected override void Update()
    {
        if (Keys.WentDown(Key.P) && !TextField.AnyHasFocus && IsAvailable())
            Save().Forget();
    }

    static async Task Save()
    {
        var name = $"screenshot_{DeviceClock.Local.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture)}.png";
        var path = Path.GetFullPath(Path.Combine(Files.Data, "..", "Screenshots", name));
        using var shot = Window.Shot();
        using var png = shot.Encode();
        await Files.Write(path, png.ToArray());
        Log.Info($"Screenshot saved to: {path}");
    }
}
