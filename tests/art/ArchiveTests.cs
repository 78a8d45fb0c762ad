using System.Buffers.Binary;
using Wendlow.Content;

namespace Tests;

/// What the build draws must be there, and fit for use.
public sealed class ArchiveTests
{
    [Fact]
    public void Everything_that_the_content_names_ships()
    {
        var content = GameContent.Shipped;
        string[] wanted = [
            .. content.Pictures.Select(it => it.StartsWith("art:") ? $"art/{it[4..]}.png" : $"icons/{it}.png"),
            .. content.Countries.Select(it => $"flags/{it.Code.ToLowerInvariant()}.png"),
            .. content.Cities.SelectMany(it => it.Music.Append(it.Ambience).Concat(it.Locals.Select(local => local.Voice))).Select(it => $"sounds/{it}.wav"),
            .. content.Cities.SelectMany(it => new[] { "list", "banner", "landmark-1", "local-5" }.Select(picture => $"cities/{it.Id}/{picture}.png"))];

        Assert.Empty(wanted.Except(Archive.Names));
    }

    [Fact]
    public void Cloths_are_calm_and_show_no_seam()
    {
        foreach (var name in Archive.Names.Where(it => it.EndsWith("/cloth.png") || it.EndsWith("/soil.png")))
        {
            using var cloth = SKBitmap.Decode(Archive.Read(name));
            var size = cloth.Width;
            Assert.Equal(size, cloth.Height);
            // Cloths are laid side by side: where the last line of pixels meets the first, they differ no more than neighbours do elsewhere.
            var across = Enumerable.Range(0, size).Select(i => Enumerable.Range(0, size).Sum(k => Step(cloth, i, k, (i + 1) % size, k))).ToArray();
            var down = Enumerable.Range(0, size).Select(i => Enumerable.Range(0, size).Sum(k => Step(cloth, k, i, k, (i + 1) % size))).ToArray();
            Assert.All([across, down], steps => Assert.True(steps[^1] <= steps.SkipLast(1).Max(), name));

            var shades = cloth.Pixels.Select(it => it.Red + it.Green + it.Blue).ToArray();
            Assert.InRange(shades.Max() - shades.Min(), 10, 110);
        }

        static int Step(SKBitmap cloth, int x, int y, int nextX, int nextY) => Math.Abs(cloth.GetPixel(x, y).Green - cloth.GetPixel(nextX, nextY).Green);
    }

    [Theory]
    [InlineData("latin", "Qg7")]
    [InlineData("latin-ext", "Łśő")]
    public void Fonts_are_unpacked(string set, string letters)
    {
        using var face = SKTypeface.FromData(SKData.CreateCopy(Archive.Read($"fonts/baloo-2-{set}-800.ttf")));
        using var font = new SKFont(face);

        Assert.True(font.ContainsGlyphs(letters));
        Assert.NotEmpty(face.GetTableData(0x47504F53)); // without this table letters are not moved together
    }

    [Fact]
    public void No_sound_clips_or_begins_with_a_crack()
    {
        foreach (var name in Archive.Names.Where(it => it.EndsWith(".wav")))
        {
            var wave = Archive.Read(name)!;
            // The header takes the place of 22 samples.
            var samples = Enumerable.Range(22, wave.Length / 2 - 22).Select(i => (int)BinaryPrimitives.ReadInt16LittleEndian(wave.AsSpan(i * 2))).ToArray();

            Assert.True(samples.Max(Math.Abs) is > 3000 and < 32000, name);
            Assert.True(Math.Abs(samples.Average()) < 20, name);
            // A loop may begin loud if it goes on from its own end; everything else comes out of silence.
            Assert.True(Math.Abs(samples[0] - samples[^1]) < 6000, name);
        }
    }
}
