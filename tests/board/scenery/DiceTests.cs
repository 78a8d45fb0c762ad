/*
 * Checks that dice land on the wanted number, that their resting places are in view, and that the
 * simulator keeps throws in store. `DiceSimulator` works throws out ahead of time,
 * `WaitForSimulation` hands over one recording per die, and `Roll` replays it so that the chosen
 * value ends on top.
 */
using Wendlow;

namespace Tests.Board;

public sealed class DiceTests : OnBoard
{
    [Fact]
    public void The_die_comes_to_rest_with_the_wanted_number_up_whether_it_is_replayed_cancelled_or_simply_thrown()
    {
        var simulator = Scene.Current.Add(new DiceSimulator());
        var die = Board.Dice1;
        for (var value = 1; value <= 6; value++)
        {
            foreach (var cancelled in new[] { false, true })
            {
                // The token may be cancelled before the throw begins; the die must still end at
                // rest with its number up, as if it had rolled to the end.
                Loop.Run(async () => await die.Roll(new(1, 0, 1), value, 2, (await simulator.WaitForSimulation())[0], new(cancelled)));
                // Sides count from 0, so a six is side 5.
                Assert.Equal(value - 1, DiceSimulator.GetLandingSide(die.Dice.WorldRotation));
                Assert.Equal(BoardPlan.Lawn * BoardGameTileView.TileWidth + BoardGameDice.Size / 2, die.Dice.WorldPosition.Y, 0.01f);
            }
            Loop.Run(() => die.Roll(value));
            Assert.Equal(BoardPlan.Lawn * BoardGameTileView.TileWidth + BoardGameDice.Size / 2, die.Dice.WorldPosition.Y, 0.01f);
            Assert.Equal(value - 1, DiceSimulator.GetLandingSide(die.Dice.WorldRotation));
        }
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void From_every_tile_the_piece_and_the_place_of_its_die_are_seen_clear_of_the_buttons(int width, int height)
    {
        Loop.Interface.Fit(new(width, height));
        Board.InitLandmark(City.SightItems[0]);
        InitLocals();
        var rig = Scene.Current.Add(new BoardCamera());
        foreach (var tile in Data.MainSection!.Tiles.Select(Board.TileView))
        {
            rig.Position = rig.ClampPosition(tile!.WorldPosition);
            Loop.Step();
            var die = Board.Dice1.FindRestingPlace!(tile.WorldPosition);
            // Card seats are given in tile widths, so the die's place is divided down to the same
            // unit before the distance is taken.
            var onLawn = new Vector2(die.X, die.Z) / BoardGameTileView.TileWidth;
            Assert.All(BoardSeating.Of(destination: false, width > height).Cards, card => Assert.True(Vector2.Distance(new(card.X, card.Z), onLawn) > 0.5f));
            foreach (var place in new[] { tile.WorldPosition, die })
            {
                var seen = Canvas.ToScreen(rig.MainCamera.ToCanvas(place)!.Value) / new Vector2(width, height);
                Assert.InRange(seen.X, 0.05f, 0.95f);
                Assert.InRange(seen.Y, 0.23f, 0.88f);
            }
        }
    }

    [Fact]
    public void Throws_wait_in_a_ring_that_spares_the_one_being_replayed()
    {
        var simulator = Scene.Current.Add(new DiceSimulator(diceCount: 2, maxFrames: 20));
        Wait(1);
        // The ring has room for ten, one of which is kept for the throw that is being replayed.
        Assert.Equal(9, simulator.FinishedThrows);

        DiceSimulation[] first = [];
        Loop.Run(async () => first = await simulator.WaitForSimulation());
        // A copy, since the recording is compared with itself after another second of simulating:
        // a throw handed out must not be overwritten by the ones that refill the ring.
        var flight = first[1].Positions.ToArray();
        Wait(1);
        // Twenty frames at most make 19 the last index.
        Assert.Equal((9, 2, 19), (simulator.FinishedThrows, first.Length, first[0].LandingFrame));
        Assert.Equal(flight, first[1].Positions);
    }
}
