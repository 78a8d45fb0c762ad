using System.Text;
using Workshop;

namespace Tests;

/// Drawing is slow, so nothing may be drawn twice.
public sealed class BuildCacheTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("cache").FullName;
    readonly List<string> _made = [];

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void Only_what_changed_is_made_again()
    {
        Build(("a", "1"), ("b", "1"));
        Assert.Equal(["a1", "b1"], _made.Order());

        _made.Clear();
        Build(("a", "1"), ("b", "2"), ("c", "1"));
        Assert.Equal(["b2", "c1"], _made.Order());

        _made.Clear();
        var files = Build(("b", "2"));
        Assert.Empty(_made);
        Assert.Equal("b2", Encoding.UTF8.GetString(files["b"]));
        Assert.Single(Directory.GetFiles(_folder));
    }

    IReadOnlyDictionary<string, byte[]> Build(params (string Name, string Recipe)[] pieces)
    {
        var cache = new BuildCache(_folder);
        cache.Add(pieces.Select(it => new Piece(it.Name, it.Recipe, () => Make(it.Name + it.Recipe))));
        cache.Tidy();
        return cache.Files;
    }

    byte[] Make(string content)
    {
        lock (_made) _made.Add(content);
        return Encoding.UTF8.GetBytes(content);
    }
}
