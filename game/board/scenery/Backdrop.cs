/*
 * Fills four meshes in its constructor, which a caller then takes through `Parts` and `Flyer`.
 * `Sky` is a wall coloured by its vertices, `Houses` and `Row` stand cards in front of it, and
 * `Air` hangs copies of one card at given places. `Houses` and `Row` share their cards out by x
 * between a middle mesh and two wings, so that the wings can be left out. The scattering draws on
 * one seeded `Chance`, so the order of the calls decides how things fall.
 */
namespace Wendlow;

/// Builds what stands behind the table: sky, hills, two rows of houses, hedges, clouds. It turns with the viewer.
sealed class Backdrop
{
    /// How far behind the middle of the board the sky stands.
    public const float Far = 13;

    /// Where the wings begin that only wide windows show, and where they end.
    const float Wing = 11, End = 26;

    readonly MeshBuilder _left = new(), _mesh = new(), _right = new();
    /// <summary>
    /// The fixed seed gives a city the same scenery each time. A draw added in one step shifts what
    /// later steps get: with an aurora, the stars make 520 draws before the houses are shuffled.
    /// </summary>
    readonly Chance _random = new(7);
    readonly Palette _colors;
    readonly CutoutBuilder _cutouts;

    public Backdrop(Content.CityLook look, Palette colors, CutoutBuilder cutouts)
    {
        _colors = colors;
        _cutouts = cutouts;
        Sky();
        if (colors.Aurora != null)
            Stars();
        Houses(look);
        // The ground reaches back to the foot of the sky. Its top at -0.4 is the height at which
        // the front houses stand.
        _mesh.Slab(Shape.Rectangle(-40, 8.6f, 40, Far), BoardPlan.Table, -0.4f, 0, colors.Hills[0], colors.Hills[0]);
        Row(8.5f, 0.16f, 0.05f, 0.7f, 0.34f, Calc.Blend(colors.Lawn, SKColors.White, 0.12f));
        Row(8.9f, 0.5f, 0.12f, 0.55f, 0.5f, colors.Lawn.Deep(0.9f));
        // At 10.35 this stands between the two rows of houses, and its top, nowhere under 0.13,
        // hides the feet of the back row at 0.1.
        Row(10.35f, 0.8f, 0.15f, 0.9f, 0.6f, colors.Hills[0]);
        Row(11.9f, 1, 0.3f, 0.4f, 0, colors.Hills[1]);
        Row(12.5f, 1.4f, 0.35f, 0.25f, 0, Calc.Blend(colors.Hills[1], colors.Sky[1], 0.5f));
        if (look.Clouds)
            Air(_mesh, Toys.Cloud(colors.Sky[1]), 1.15f, new(-3.8f, 3.4f, 7.6f), new(4.7f, 3.7f, 8.2f), new(0.7f, 5.4f, 8.4f));
        // Low enough for a wide window to show them whole.
        Air(_mesh, Drawing.Of(Picture.Shipped(look.Air[0])), 0.36f, new(-1.2f, 4.1f, 3.6f), new(-0.7f, 4.42f, 4.2f), new(-1.8f, 4.3f, 4.6f));
        Air(Flyer, Drawing.Of(Picture.Shipped(look.Air[1])), 1.7f, new Vector3(2.9f, 2.85f, 7));
    }

    /// <summary>
    /// `Flyer` is not among these, so a caller has to ask for it by itself.
    /// </summary>
    public IReadOnlyList<MeshBuilder> Parts => [_mesh, _left, _right];

    /// The large thing in the sky, such as a balloon. Most windows would cut it off.
    public MeshBuilder Flyer { get; } = new();

    void Sky()
    {
        // Colour is worked out only at these heights and runs evenly between them, so they lie
        // closer together near the horizon, where it changes faster.
        float[] rows = [-1, 0, 0.6f, 1.2f, 1.8f, 2.4f, 3, 3.8f, 4.8f, 6, 7.4f, 9, 11, 14, 18, 24, 45];
        const int Width = 2, Side = 40;
        for (var i = 0; i + 1 < rows.Length; i++)
            for (var x = -Side; x < Side; x += Width)
                _mesh.Quad(SkyAt(x, rows[i]), SkyAt(x, rows[i + 1]), SkyAt(x + Width, rows[i + 1]), SkyAt(x + Width, rows[i]));
    }

    Vertex SkyAt(float x, float y)
    {
        var sky = _colors.Sky;
        // Far places have the same heights in a picture of their own.
        (float Y, SKColor Color)[] stops = [(-1, sky[2]), (0.4f, sky[2]), (2.1f, sky[1]), (7.5f, sky[0]), (45, sky[0].Deep(0.85f))];
        // Finds the pair of stops around y. At y = 3 it halts at stop 2, and the colour is (3 -
        // 2.1) / (7.5 - 2.1), a sixth of the way, from `sky[1]` to `sky[0]`. The limit of 3 keeps
        // `stop + 1` inside the array.
        var stop = 0;
        while (stop < 3 && stops[stop + 1].Y < y)
            stop++;
        var color = Calc.Blend(stops[stop].Color, stops[stop + 1].Color, Math.Clamp((y - stops[stop].Y) / (stops[stop + 1].Y - stops[stop].Y), 0, 1));
        if (_colors.Aurora is { } aurora)
        {
            var lower = 2.2f + MathF.Sin(x * 0.33f) * 0.9f + x * 0.05f;
            var upper = 6.5f + MathF.Sin(x * 0.21f + 1) * 1.6f;
            // Two curtains at full strength would add up to 1.35; the cap lets a quarter of the
            // sky's own colour through.
            color = Calc.Blend(color, aurora, Math.Min(0.75f, Curtain(lower, 1.1f) + 0.8f * Curtain(upper, 2)));
        }
        return new(new(x, y, Far), -Vector3.UnitZ, Vertex.Plain, Vertex.Pack(Palette.Lit(color)));

        // Fades to 37 percent at a distance of `wide` from the middle line, and waxes and wanes
        // along x between 0.15 and 0.75.
        float Curtain(float high, float wide) => MathF.Exp(-MathF.Pow((y - high) / wide, 2)) * (0.45f + 0.3f * MathF.Sin(x * 0.9f));
    }

    void Stars()
    {
        // The product of two draws crowds the stars towards the horizon: their mean height is 4.5,
        // not 9. They hang 0.1 before the sky, or it would cover them.
        for (var i = 0; i < 130; i++)
            _mesh.Add(new MeshBuilder().Slab(Shape.Disc(_random.Float(0.03f, 0.08f), 6), 0, 0.01f, 0, Palette.Lit(SKColors.White), SKColors.White).Upright(),
                new Vector3(_random.Float(-20, 20), _random.Float(0, 1) * _random.Float(0, 18), Far - 0.1f));
    }

    void Houses(Content.CityLook look)
    {
        var drawings = look.Houses is { } built
            ? Enumerable.Range(0, 9).Select(i => Wendlow.Houses.Draw(built, i)).Select(house => (Drawing: house, Height: house.Height * 0.0205f))
            : look.Skyline.Select((name, i) => (Drawing: Drawing.Of(Picture.Shipped(name)), Height: 2.1f - i % 3 * 0.35f));
        // Each house is cut once and then placed many times. There must be at least one, since the
        // turn is taken modulo their number.
        var houses = drawings.Select(it => _cutouts.CutOut(it.Drawing, it.Height, 0.05f, 0.06f, 130, far: true)).ToArray();
        for (var row = 0; row < 2; row++)
        {
            var scale = 1 + row * 0.15f;
            var next = 0;
            for (var x = -End + row * 0.7f; x < End; next++)
            {
                // All take their turn before one comes again.
                if (next % houses.Length == 0)
                    _random.Shuffle(houses);
                var (house, width) = houses[next % houses.Length];
                // Taking 0.025 off each half makes neighbours overlap by 0.05, so no gap shows
                // between them.
                var half = width * scale / 2 - 0.025f;
                var place = Matrix4x4.CreateTranslation(x + half, -0.4f + row * 0.5f, 9.6f + row * 1.3f + _random.Float(0, 0.3f));
                // The left edge decides, so a house that begins just before a border may reach
                // over it.
                var part = x < -Wing ? _left : x > Wing ? _right : _mesh;
                part.Add(house, Matrix4x4.CreateScale(scale) * place, Follow.Prop);
                x += half * 2;
            }
        }
    }

    void Row(float z, float height, float swing, float wave, float bush, SKColor top)
    {
        // The three pieces follow the same curve of x, so their wavy edges meet at the borders.
        Row(_left, -End, -Wing, z, height, swing, wave, bush, top);
        Row(_mesh, -Wing, Wing, z, height, swing, wave, bush, top);
        Row(_right, Wing, End, z, height, swing, wave, bush, top);
    }

    /// A long card cut in waves, or in bushes of some size.
    void Row(MeshBuilder part, float from, float to, float z, float height, float swing, float wave, float bush, SKColor top)
    {
        const float Step = 0.4f;
        // The two sines together swing by at most 1.4 times `swing`; z shifts the first, so that
        // rows do not run alike.
        float Line(float x) => height + swing * (MathF.Sin(x * wave - z) + 0.4f * MathF.Sin(x * wave * 2.3f + 1));
        // Rounded up, so a step is never longer than 0.4: a wing of 15 gets 38. The edge runs back
        // from `to` to `from`, which closes the outline without crossing it.
        var steps = (int)MathF.Ceiling((to - from) / Step);
        var edge = Enumerable.Range(0, steps + 1).Select(i => Calc.Mix(to, from, (float)i / steps)).Select(x => new Vector2(x, Line(x)));
        var shapes = new List<Shape> { Shape.Of([new(from, -1), new(to, -1), .. edge]) };
        // Without the test for `bush > 0` a plain hill would step by zero and never end.
        for (var x = from; bush > 0 && x < to; x += bush * _random.Float(1.1f, 1.6f))
        {
            var size = bush * _random.Float(0.75f, 1.15f);
            shapes.Add(Shape.Disc(size, 16).Moved(x, Line(x) - size * 0.35f));
        }
        var row = new MeshBuilder().Slab(Shape.Joined(shapes).Largest(1), -0.05f, 0.05f, 0.02f, top, CutoutBuilder.Paper, rings: 1);
        // The specks are laid on the face while the card is still flat, and `Upright` then raises
        // both. They keep to between a quarter and the whole of the line's height, so they stay on
        // the card.
        for (var i = 0; bush > 0 && i < (to - from) * 3.5f; i++)
        {
            var x = _random.Float(from, to);
            var speck = _random.Pick(_colors.Specks);
            row.Slab(Shape.Disc(_random.Float(0.03f, 0.05f), 7).Moved(x, Line(x) * _random.Float(0.25f, 1)), 0.05f, 0.055f, 0, speck, speck);
        }
        part.Add(row.Upright(), new Vector3(0, BoardPlan.Table, z), 0, Follow.Prop);
    }

    /// The same thing at several places, each a little smaller than the one before.
    void Air(MeshBuilder part, Drawing drawing, float height, params ReadOnlySpan<Vector3> places)
    {
        // One cut serves all places. The third copy has 0.76 of the size; a tenth would come out
        // with a negative scale.
        var (card, _) = _cutouts.CutOut(drawing, height, 0.035f, 0.05f, 220);
        for (var i = 0; i < places.Length; i++)
            part.Add(card, Matrix4x4.CreateScale(1 - i * 0.12f) * Matrix4x4.CreateTranslation(places[i]), Follow.Cloud);
    }
}
