namespace Engine;

/// A shaking that fades out: from one random point to the next, ever nearer to the middle.
sealed class Tremor
{
    readonly Vector3[] _points;

    public Tremor(float seconds, int vibrato)
    {
        _points = new Vector3[Math.Max(2, (int)(seconds * vibrato)) + 1];
        for (var i = 1; i < _points.Length - 1; i++)
        {
            // Always to the other side, or it would look like drifting.
            var side = i % 2 == 0 ? 1 : -1;
            float Far() => side * Game.Chance.Float(0.6f, 1) * (1 - i / (float)_points.Length);
            _points[i] = new(Far(), Far(), Far());
        }
    }

    public Vector3 At(float t)
    {
        var way = Math.Clamp(t, 0, 1) * (_points.Length - 1);
        var point = Math.Min((int)way, _points.Length - 2);
        return Vector3.Lerp(_points[point], _points[point + 1], Calc.Smooth(way - point));
    }
}
