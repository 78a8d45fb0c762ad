/*
 * Builds the intro film as one timeline of layers; nothing is played here, the scene methods only
 * lay keys on tracks. `Piece` wraps the constructor, which sets up the stage and calls the scene
 * methods in the order in which their layers cover each other, from the sky up to the name.
 * Planet, pawn and aeroplane hang on a `view` that shrinks at the end, the rest on `_stage`.
 * `Hops` and `Arrival` give the planet, the pawn and the prizes the same clock, and the clouds,
 * prizes and confetti share `_chance`.
 */
using static Workshop.Easing;
using static Workshop.FilmProps;

namespace Workshop;

/// The film that greets a new player, in one shot: a die falls, a pawn hops round a small planet whose sights spring up before it,
/// and the view draws back to the whole world and the game's name. It is as wide as a wide window, and all that matters lies in its middle.
sealed class IntroFilm
{
    const int Width = 3456, Height = 1920, Tiles = 36, HopsEach = 6;
    const float Length = 10, Radius = 1300, Road = 1150, Horizon = 300, TileAngle = 360f / Tiles;
    /// <summary>
    /// Rolls and hops must not overlap, for the keys of a track may not go back in time. The first
    /// arrival is .3 + 1 + 6 * .23 = 2.68, before the second roll at 3.1; the second is 5.48,
    /// before the zoom at 5.6.
    /// </summary>
    const float HopSeconds = .23f, FirstRoll = .3f, SecondRoll = 3.1f, RollSeconds = 1, ZoomFrom = 5.6f, ZoomUntil = 7.4f, WholeWorldY = 230;

    static readonly string[] Sights =
    [
        "art:big-ben", "art:eiffel-tower", "art:colosseum", "art:hagia-sophia", "art:pyramids", "shinto-shrine",
        "art:opera-house", "statue-of-liberty", "hindu-temple", "ferris-wheel", "japanese-castle", "classical-building",
    ];

    static readonly string[] Ashore = ["deciduous-tree", "art:double-decker", "tulip", "evergreen-tree", "camel", "art:cherry-tree", "palm-tree", "elephant"];
    static readonly string[] Afloat = ["sailboat", "spouting-whale", "ship", "dolphin"];

    readonly Lottie _film = new(Width, Height, Length);
    readonly FilmProps _props;
    readonly Layer _stage;

    // The same film in every build.
    readonly Random _chance = new(7);

    IntroFilm(IReadOnlyDictionary<string, byte[]> files)
    {
        _props = new(_film, files);
        _stage = _film.Group(null).At(Width / 2f, Height / 2f);
        Sky();
        // The stage has 0, 0 in the middle of the film. The planet's middle goes `Radius` below
        // `Horizon`, to 1600, so that its upper rim touches `Horizon`; the zoom then lifts it to
        // 230 and shrinks the radius from 1300 to 312.
        var view = _film.Group(_stage).At(0, Horizon + Radius);
        view.Place.Move(ZoomFrom, ZoomUntil, Smooth, 0, WholeWorldY);
        view.Size.Move(ZoomFrom, ZoomUntil, Smooth, 24, 24);
        Planet(view);
        Traveller(view);
        Aeroplane(view);
        Roll(FirstRoll, side: 1);
        Roll(SecondRoll, side: -1);
        Prizes(Arrival(FirstRoll), "dollar-banknote");
        Prizes(Arrival(SecondRoll), "star");
        Confetti();
        Name();
    }

    public static Piece Piece(IReadOnlyDictionary<string, byte[]> files)
    {
        var drawings = Sources.Of(files.Where(file => file.Key.Split('/')[0] is "art" or "icons" or "fonts").Select(file => file.Value));
        var recipe = $"{drawings} {Sources.Of("pictures")} {Sources.Of("places")} {Sources.Of("film")}";
        return new("films/intro.json", recipe, () => new IntroFilm(files)._film.ToBytes());
    }

    static float Arrival(float roll) => roll + RollSeconds + HopsEach * HopSeconds;

    /// <summary>
    /// Gives 1.3, 1.53 and so on to 2.45, then 4.1 to 5.25, in rising order as the tracks need.
    /// Each loop over it computes the same times again.
    /// </summary>
    static IEnumerable<float> Hops() =>
        from roll in new[] { FirstRoll, SecondRoll } from hop in Enumerable.Range(0, HopsEach) select roll + RollSeconds + hop * HopSeconds;

    /// The spikes of a star, or rays. `outline` is given what turns a radius and an angle from the middle of a wedge into a point.
    static IEnumerable<float[]> Wedges(int count, float first, Func<Func<float, float, float[]>, float[]> outline) =>
        Enumerable.Range(0, count).Select(i => outline((radius, degrees) =>
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(first + i * 360f / count + degrees));
            return [radius * sin, -radius * cos];
        }));

    /// <summary>
    /// Each call takes the next number of the seeded row, so a call added or moved changes whatever
    /// clouds, prizes or confetti are made after it.
    /// </summary>
    float Between(float least, float most) => least + _chance.NextSingle() * (most - least);

    void Sky()
    {
        _film.Glow(_stage, 1700, new(0xFFB4E9FB), new(0xFF52B1E6), new(0xFF2B6FB8)).At(0, WholeWorldY);
        var rays = _film.Polygons(_stage, Wedges(14, 0, at => [0, 0, .. at(2400, -6), .. at(2400, 6)]), SKColors.White.WithAlpha(34)).At(0, WholeWorldY);
        rays.Angle.Move(0, Length, Linear, 12 * Length);
        // `Set` must come before `Move`, which takes the resting value as its first key; without
        // it the rays would be seen from the start.
        rays.Opacity.Set(0).Move(ZoomFrom + .6f, ZoomUntil, Smooth, 100);
        var cloud = _props.Cloud();
        for (var i = 0; i < 12; i++)
        {
            var x = -1500 + i * 330;
            // `i * 5 % 7` runs through 0, 5, 3, 1, 6, 4, 2, so neighbouring clouds differ in
            // height and all seven rows are filled before one comes twice.
            var y = -820 + i * 5 % 7 * 105;
            var size = Between(50, 110);
            var drifting = _film.Show(_stage, cloud).At(x, y);
            drifting.Size.Set(size, size);
            drifting.Opacity.Set(size * .85f);
            drifting.Place.Move(0, Length, Linear, x - size * 7, y);
        }
        _film.Show(_stage, _props.Flying("art:hot-air-balloon", 230)).At(340, -520).Place.Move(0, ZoomUntil, Linear, -420, -1120);
    }

    void Planet(Layer view)
    {
        var planet = _film.Group(view);
        // The planet turns back by one tile of 10 degrees a hop, to -120 after twelve, which
        // brings the next tile under the pawn. The angles are absolute, so each hop goes on from
        // where the last one ended.
        foreach (var (index, hop) in Hops().Index())
            planet.Angle.Move(hop, hop + HopSeconds, new(.3f, .15f, .7f, .85f), -(index + 1) * TileAngle);
        planet.Angle.Move(ZoomFrom + .2f, Length, new(.25f, 0, .3f, .85f), -300);

        foreach (var (index, sight) in Sights.Index())
        {
            // Each springs up as the pawn sets out for it, with every third hop; those beyond its way follow in a wave.
            var time = index switch { 0 => .15f, 1 => 1.35f, 2 => 2, 3 => 4.15f, 4 => 4.8f, _ => ZoomFrom + (index - 4) * .17f };
            // The foot is sunk 30 below the rim, where the discs added next cover it. The last
            // sight, index 11, starts at 6.79 and stands by 7.39, just before the zoom ends.
            _film.Show(planet, _props.Standing(sight, 620)).OnCircle(Radius - 30, index * 30).PopsAt(time, .6f);
        }
        // Each smaller disc covers the middle of the one before and leaves a ring: the road shows
        // from 1184 down to 1116. In another order the larger discs would hide the smaller.
        _film.Disc(planet, Radius + 14, SKColors.White);
        _film.Disc(planet, Radius, new(0xFF8FD477));
        _film.Disc(planet, Road + 34, new(0xFFF8EBCB));
        _film.Disc(planet, Road - 34, new(0xFF6FC468));
        _film.Disc(planet, 830, new(0xFFF8EBCB));
        _film.Disc(planet, 800, new(0xFF6CC8F0));
        _film.Disc(planet, 720, Info);
        _film.Polygons(planet, Wedges(4, 45, at => [0, 0, .. at(90, -45), .. at(290, 0), .. at(90, 45)]), Paper);
        _film.Polygons(planet, Wedges(4, 0, at => [0, 0, .. at(110, -45), .. at(420, 0)]), Gold);
        _film.Polygons(planet, Wedges(4, 0, at => [0, 0, .. at(110, 45), .. at(420, 0)]), Play);
        for (var i = 0; i < 24; i++)
            _film.Show(planet, _props.Standing(Ashore[i % Ashore.Length], 160)).OnCircle(860, i * 15 + 7.5f);
        for (var i = 0; i < 8; i++)
            _film.Show(planet, _props.Standing(Afloat[i % Afloat.Length], 150)).OnCircle(600, i * 45 + 15);

        Sprite[] tiles =
        [
            _props.Tile(Gold, "star"), _props.Tile(Go, "dollar-banknote"), _props.Tile(Info, "light-bulb"),
            _props.Tile(Event, "wrapped-gift"), _props.Tile(Title, "ticket"), _props.Tile(Info, "shield"),
        ];
        for (var i = 0; i < Tiles; i++)
            _film.Show(planet, tiles[i % tiles.Length]).OnCircle(Road, i * TileAngle);
    }

    /// The pawn hops on the spot while the planet turns below it.
    void Traveller(Layer view)
    {
        const float Foot = -Road + 20;
        var pawn = _film.Show(view, _props.Pawn()).At(0, Foot);
        foreach (var hop in Hops())
        {
            var top = hop + HopSeconds / 2;
            var down = hop + HopSeconds;
            pawn.Place.Move(hop, top, Rise, 0, Foot - 110).Move(top, down, Fall, 0, Foot);
            pawn.Size.Move(hop, top, Rise, 94, 108).Move(top, down, Fall, 106, 94);
            pawn.Angle.Move(hop, top, Rise, 9).Move(top, down, Fall, 0);
        }
        pawn.Size.Move(ZoomFrom, ZoomFrom + .3f, Fall, 0, 0);
    }

    /// Takes the pawn's place and flies round the world.
    void Aeroplane(Layer view)
    {
        var orbit = _film.Group(view);
        orbit.Angle.Move(ZoomFrom + .3f, Length, new(.35f, 0, .7f, .8f), 410);
        var plane = _film.Show(orbit, _props.Flying("airplane", 420)).At(0, -Road - 120).PopsAt(ZoomFrom + .1f, size: 80);
        plane.Place.Move(ZoomFrom + .2f, ZoomUntil, Smooth, 0, -Radius - 700);
        // The pop ends at 6.15, so this key at 6.2 does not go back in time. Growing to 150
        // percent makes up for part of the view's shrinking to 24.
        plane.Size.Move(ZoomFrom + .6f, ZoomUntil, Smooth, 150, 150);
        plane.Angle.Set(10).Move(ZoomFrom + .4f, ZoomUntil, Smooth, 45);
    }

    /// A die tumbles in, bounces twice and goes as the pawn sets out.
    void Roll(float time, int side)
    {
        const float Ground = Horizon + 400;
        // The group carries the die sideways while the die itself only rises and falls, so that
        // each movement has its own curve.
        var flight = _film.Group(_stage).At(side * 700, 0);
        flight.Place.Move(time, time + RollSeconds, Rise, side * 200, 0);
        var die = _film.Show(flight, _props.Flying("game-die", 250)).At(0, -Height * .6f);
        die.Place
            .Move(time, time + .42f, Fall, 0, Ground)
            .Move(time + .42f, time + .6f, Rise, 0, Ground - 260).Move(time + .6f, time + .78f, Fall, 0, Ground)
            .Move(time + .78f, time + .87f, Rise, 0, Ground - 60).Move(time + .87f, time + .96f, Fall, 0, Ground);
        die.Angle.Move(time, time + RollSeconds, Rise, -side * 720);
        die.Size.Move(time + RollSeconds, time + 1.15f, Rise, 120, 120).Move(time + 1.15f, time + 1.4f, Fall, 0, 0);
    }

    /// A fountain out of the tile on which the pawn has landed.
    void Prizes(float time, string picture)
    {
        for (var i = -4; i <= 4; i++)
        {
            // The middle prize starts first and the outermost .08 later. As with the die, the
            // group moves sideways and the prize up and down, which bends the path into an arch.
            var start = time + Math.Abs(i) * .02f;
            var spread = _film.Group(_stage).At(0, Horizon);
            spread.Place.Move(start, start + .9f, Rise, i * 95, Horizon);
            var prize = _film.Show(spread, _props.Flying(picture, 130)).PopsAt(start, .25f);
            prize.Place.Move(start, start + .5f, Rise, 0, -Between(380, 820)).Move(start + .5f, start + 1, Fall, 0, -240);
            prize.Angle.Move(start, start + 1, Linear, i * 25);
            prize.Size.Move(start + .7f, start + 1, Fall, 0, 0);
        }
    }

    void Name()
    {
        var title = _film.Group(_stage).At(0, -520);
        title.Angle.Set(-3);
        _film.Show(title, _props.Ribbon()).PopsAt(ZoomUntil - .4f);
        foreach (var (index, (letter, x)) in _props.Letters("Wendlow", 156).Index())
        {
            // Letters come from left to right, the first at 7.25 and the seventh at 7.67. Its last
            // little hop ends 1.7 later, at 9.37, within the ten seconds.
            var time = ZoomUntil - .15f + index * .07f;
            _film.Show(title, letter).At(x, 40).PopsAt(time).Place
                .Move(time, time + .45f, Pop, x, 0)
                .Move(time + 1.3f, time + 1.48f, Rise, x, -22)
                .Move(time + 1.48f, time + 1.7f, Smooth, x, 0);
        }
    }

    void Confetti()
    {
        SKColor[] colors = [Gold, Title, Go, Event, Paper];
        for (var i = 0; i < 70; i++)
        {
            var time = ZoomUntil + Between(0, .25f);
            var x = Between(-1, 1) * (i % 3 == 0 ? 1500 : 560);
            var y = Between(-1000, -300);
            var scrap = _film.Polygons(_stage, [[-15, -9, 15, -9, 15, 9, -15, 9]], colors[i % colors.Length]).At(x / 4, -520).PopsAt(time, .15f);
            // The scraps burst from the title's place, spread for half a second, then sink until
            // the film ends, drifting out by another 15 percent.
            scrap.Place.Move(time, time + .5f, Rise, x, y).Move(time + .5f, Length, new(.4f, .1f, .7f, .6f), x * 1.15f, y + Between(700, 1500));
            scrap.Angle.Move(time, Length, Linear, Between(-900, 900));
        }
    }
}
