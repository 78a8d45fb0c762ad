using Clipper2Lib;

namespace Engine;

/// Walks round the shapes in a picture, along the edges of their pixels. Coordinates run up, as in the scene.
sealed class Outliner
{
    const int LeastAlpha = 26;

    /// Corners that stand out less than this, in pixels, are only the steps of a slope.
    const double Stair = 1.2;

    readonly int _width, _height;
    readonly bool[] _solid, _seen;

    Outliner(SKPixmap pixels)
    {
        (_width, _height) = (pixels.Width + 2, pixels.Height + 2);
        (_solid, _seen) = (new bool[_width * _height], new bool[_width * _height]);
        var bytes = pixels.GetPixelSpan();
        for (var y = 0; y < pixels.Height; y++)
            for (var x = 0; x < pixels.Width; x++)
                _solid[At(x, y)] = bytes[(pixels.Height - 1 - y) * pixels.RowBytes + x * 4 + 3] >= LeastAlpha;
    }

    /// The largest shape, counter-clockwise, in pixels from the lower left corner.
    public static IEnumerable<Vector2> Trace(SKImage image)
    {
        var way = new Outliner(image.PeekPixels()).Largest();
        return Clipper.SimplifyPath(way, Stair).Select(corner => new Vector2((float)corner.x, (float)corner.y));
    }

    PathD Largest()
    {
        var (largest, area) = (new PathD(), 0.0);
        for (var x = 0; x < _width - 2; x++)
            for (var y = 0; y < _height - 2; y++)
            {
                if (!_solid[At(x, y)] || _solid[At(x - 1, y)] || _seen[At(x, y)])
                    continue;
                // The way round a hole turns to the right, so its area is negative.
                var way = Walk(x, y);
                if (Clipper.Area(way) is var size && size > area)
                    (largest, area) = (way, size);
            }
        return largest;
    }

    /// Down the left edge of this pixel and on until it comes back, with the shape to the left.
    PathD Walk(int startX, int startY)
    {
        var way = new PathD();
        var (x, y, across, up) = (startX, startY + 1, 0, -1);
        do
        {
            if (up < 0)
                _seen[At(x, y - 1)] = true;
            (x, y) = (x + across, y + up);
            var left = _solid[At(x + (across - up - 1) / 2, y + (up + across - 1) / 2)];
            var right = _solid[At(x + (across + up - 1) / 2, y + (up - across - 1) / 2)];
            if (left && !right)
                continue;
            way.Add(new PointD(x, y));
            (across, up) = left ? (up, -across) : (-up, across);
        }
        while (x != startX || y != startY + 1 || up >= 0);
        return way;
    }

    /// There is an empty pixel all round the picture.
    int At(int x, int y) => x + 1 + (y + 1) * _width;
}
