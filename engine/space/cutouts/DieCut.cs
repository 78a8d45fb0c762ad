using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Clipper2Lib;

namespace Engine;

/// The outline along which a picture is cut out of card: a border all round, small gaps closed, one piece.
public sealed class DieCut
{
    /// Pixels of the larger side that are enough to find the outline.
    const float Fine = 200;
    const byte Solid = 110;

    /// The same figures stand up again in every city and after every start.
    static readonly ConditionalWeakTable<Picture, ConcurrentDictionary<(float Border, float Rough), DieCut>> Known = [];

    DieCut(Shape outline, Vector2 min, Vector2 max)
    {
        Outline = outline;
        Min = min;
        Max = max;
    }

    /// In units of the drawing, y down.
    public Shape Outline { get; }
    public Vector2 Min { get; }
    public Vector2 Max { get; }
    public Vector2 Size => Max - Min;

    public static DieCut Of(Drawing drawing, float border, float rough = 0.055f) => drawing.Picture is { } picture
        ? Known.GetOrCreateValue(picture).GetOrAdd((border, rough), _ => Find(drawing, border, rough))
        : Find(drawing, border, rough);

    static DieCut Find(Drawing drawing, float border, float rough)
    {
        var scale = Fine / Math.Max(drawing.Width, drawing.Height);
        using var pixels = drawing.At(scale);
        var width = pixels.Width;
        var alphas = pixels.GetPixelSpan().ToArray();
        var traced = Tracer.Outlines(width, pixels.Height, (x, y) => alphas[(y * width + x) * 4 + 3] > Solid);
        PathsD paths = [.. traced.Select(outline => new PathD(outline.Select(p => new PointD(p.X, p.Y))))];
        paths = Clipper.SimplifyPaths(paths, 0.7);
        // Out and back in closes narrow gaps.
        var cut = new Shape(paths).Grown(border * scale * 2.2f).Grown(-border * scale * 1.2f).Largest().Simpler(Math.Max(0.5f, scale * rough));
        var outline = cut.Each(p => p / scale);
        var (min, max) = outline.Bounds;
        return new(outline, min, max);
    }
}
