namespace Wendlow;

/// Builds what lies and stands on the table: cloth, board, lawn with its water, cards in their slots, a traveller's things.
sealed class BoardGround
{
    /// Places in `CityLook.Cards`.
    const int FirstTree = 4, LastTree = 6, Boat = 8;
    const float BoatHeight = 0.55f, Bank = 0.1f, Edge = 0.035f;

    readonly MeshBuilder _mesh = new();
    readonly CutoutBuilder _cutouts;
    readonly Palette _colors;
    readonly Content.CityLook _look;
    readonly bool _destination;

    /// Where there is no air, nothing ripples or sways.
    readonly bool _still;
    readonly Shape _land, _bed;
    Shape _free;

    /// A city's board, or with `destinationTiles` the oval of a special destination.
    public BoardGround(Content.CityLook look, Palette colors, CutoutBuilder cutouts, int? destinationTiles)
    {
        _look = look;
        _colors = colors;
        _cutouts = cutouts;
        _destination = destinationTiles != null;
        _still = look.Waters == WaterKind.Craters;
        var half = _destination ? BoardPlan.Destination : BoardPlan.City;
        var plate = _destination ? Shape.Oval(half.X + 0.86f, half.Y + 0.86f) : Shape.Rounded(half.X * 2 + 1.62f, half.Y * 2 + 1.62f, 0.55f, 10);
        _land = _destination ? FarLand : Shape.Rounded(half.X * 2 - 1.24f, half.Y * 2 - 1.24f, 0.45f, 8);
        var water = Waters.Of(look.Waters);
        _bed = water.Outline.Grown(Bank);
        _free = _land.Grown(-0.15f).Without(_bed.Grown(0.08f));

        _mesh.Slab(Shape.Rounded(70, 70, 1), -1, BoardPlan.Table, 0, colors.Cloth, colors.Cloth, pattern: Vertex.Cloth, foot: false);
        _mesh.Slab(plate, BoardPlan.Table, 0, 0.05f, colors.Board, colors.Board, CutoutBuilder.Core);
        foreach (var tile in destinationTiles is { } count ? BoardPlan.DestinationTiles(count) : BoardPlan.CityTiles)
            _mesh.Foot((_destination ? Shape.Disc(0.53f) : Shape.Rounded(1, 1, 0.2f)).Moved(tile.X, tile.Y), BoardPlan.Top);
        Lawn(water.Outline);
        Stand();
        Cards(water.Boat);
        if (_destination)
            Lights(half);
        else
            foreach (var pile in new[] { BoardPlan.QuestionPile, BoardPlan.ChancePile, BoardPlan.DailyPile, BoardPlan.LandmarkPile })
                KeepFree(pile);
        Specks();
        Things();
    }

    public MeshBuilder Mesh => _mesh;

    static Shape FarLand => Shape.Oval(BoardPlan.Destination.X - 0.72f, BoardPlan.Destination.Y - 0.72f);

    /// The cards on the lawn, as they stand in a tall window and in a wide one.
    public MeshBuilder TallCards { get; } = new();
    public MeshBuilder WideCards { get; } = new();

    /// The flat ground of a far place, up to the banks of its water.
    public static Shape Soil(Content.CityLook look) => FarLand.Without(Waters.Of(look.Waters).Outline.Grown(Bank)).Grown(-Edge);

    void Lawn(Shape water)
    {
        var colors = _colors;
        _mesh.Slab(_land.Without(_bed), 0, BoardPlan.Lawn, Edge, colors.Lawn, colors.LawnSide);
        _mesh.Slab(_land.Within(_bed), 0, 0.035f, 0, colors.Path, colors.Path);
        _mesh.Slab(_land.Within(water), 0.036f, 0.045f, 0, colors.Water, colors.Water, pattern: _still ? Vertex.Plain : Vertex.Water, foot: false);
    }

    /// A round stand in two steps, for the landmark.
    void Stand()
    {
        const float Lawn = BoardPlan.Lawn;
        var stand = new MeshBuilder()
            .Slab(Shape.Disc(1.18f, 40), Lawn, Lawn + 0.1f, 0.03f, _colors.Path, _colors.Path.Deep(0.85f))
            .Slab(Shape.Disc(0.98f, 40), Lawn + 0.1f, Lawn + 0.2f, 0.03f, CutoutBuilder.Paper, _colors.Accent);
        _mesh.Add(stand, new Vector3(BoardPlan.Landmark.X, 0, BoardPlan.Landmark.Y));
    }

    /// Each is cut out once and, but for the boat, put up twice: for a player at the long side of the board, and for one at the short side.
    void Cards(Vector2 boat)
    {
        var swaying = _still ? Follow.Card : Follow.Tree;
        _mesh.Add(Cut(Boat, BoatHeight).Body, new Vector3(boat.X, 0.04f, boat.Y), 0, swaying);
        var shortSide = BoardSeating.Of(_destination, wide: false).Cards;
        var longSide = BoardSeating.Of(_destination, wide: true).Cards;
        for (var i = 0; i < Boat; i++)
        {
            var height = Math.Max(shortSide[i].Height, longSide[i].Height);
            var (card, width) = Cut(i, height);
            var follow = i is >= FirstTree and <= LastTree ? swaying : Follow.Card;
            PutUp(TallCards, shortSide[i]);
            PutUp(WideCards, longSide[i]);

            void PutUp(MeshBuilder cards, (float X, float Z, float Height) place)
            {
                var scale = place.Height / Math.Max(height, width / BoardSeating.Broadest);
                cards.Add(Toys.Foot(width * scale), new Vector3(place.X, BoardPlan.Lawn, place.Z), 0, Follow.Disc);
                cards.Add(card, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(place.X, BoardPlan.Lawn + 0.02f, place.Z), follow);
            }
        }

        (MeshBuilder Body, float Width) Cut(int card, float height) => _cutouts.CutOut(Drawing.Of(Picture.Shipped(_look.Cards[card])), height);
    }

    /// Nothing is printed where a city's pile of cards lies.
    void KeepFree((float X, float Z, float Yaw) pile)
    {
        var size = CardItemView.Size + new Vector2(0.3f);
        _free = _free.Without(Shape.Rounded(size.X, size.Y, 0.1f).Moved(pile.X, pile.Z));
    }

    void Lights(Vector2 half)
    {
        for (var i = 0; i < 40; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 40);
            var bulb = Palette.Lit(i % 2 == 0 ? Hues.Hex(0xFFE3A0) : Hues.Hex(0xFFC46B));
            _mesh.Add(new MeshBuilder().Turned(8, bulb, new(0.08f, 0), new(0.075f, 0.05f), new(0.045f, 0.1f), new(0, 0.12f)),
                new Vector3((half.X + 0.72f) * cos, 0, (half.Y + 0.72f) * sin));
        }
    }

    /// Small printed things on free ground: flowers, pebbles or petals, by colour.
    void Specks()
    {
        var random = new Chance(3);
        for (var i = 0; i < 90; i++)
        {
            var at = new Vector2(random.Float(-2.5f, 2.5f), random.Float(-4.6f, 4.6f));
            var color = random.Pick(_colors.Specks);
            if (!_free.Contains(at))
                continue;
            for (var k = 0; k < 3; k++)
                _mesh.Add(new MeshBuilder().Slab(Shape.Disc(random.Float(0.022f, 0.038f), 7), 0, 0.006f, 0, color, color, foot: false),
                    new Vector3(at.X + random.Float(-0.11f, 0.11f), BoardPlan.Lawn, at.Y + random.Float(-0.08f, 0.08f)));
        }
    }

    /// What a traveller leaves on the cloth, outside the view of the whole board.
    void Things()
    {
        _mesh.Add(Belongings.Of(_look.Drink, _colors.Accent), new Vector3(-5.75f, BoardPlan.Table, -0.6f), -0.7f);
        _mesh.Add(Belongings.Of(_look.Pocket, _colors.Accent), new Vector3(-6.1f, BoardPlan.Table, -2.6f), -1.25f);
        Photo("camera", new(-5.85f, -4.6f), 0.25f, _colors.Accent.Deep(0.55f));
        Photo(_look.Cards[0], new(-6.1f, 1.75f), -0.22f, _colors.Sky[1]);
        Photo(_look.Cards[1], new(-6.25f, 3.45f), 0.16f, _colors.Sky[2]);
        Photo(_look.Cards[2], new(5.85f, -1.6f), 0.2f, _colors.Sky[1]);
        Photo("compass", new(6.1f, 2.6f), 0.2f, _colors.Accent);
    }

    void Photo(string picture, Vector2 at, float yaw, SKColor back)
    {
        var photo = _cutouts.Card(1.25f, 1.45f, 0.05f, 0.03f, 152, CutoutBuilder.Paper, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = back };
            canvas.DrawRoundRect(14, 14, 162, 158, 6, 6, paint);
            canvas.Translate(20, 17);
            CutoutBuilder.Sticker(canvas, Picture.Shipped(picture), 150);
        });
        _mesh.Add(photo, new Vector3(at.X, BoardPlan.Table, at.Y), -yaw);
    }
}
