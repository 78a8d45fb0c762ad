/*
 * Plays rounds in the whole game and compares the wallet, the piece's tile and, after quitting,
 * the stored document with sums worked out by hand. A test begins at home, throws chosen numbers
 * with Roll and lets RoundOver bring a round to its end before it compares or throws again. Wallet
 * and piece carry over from throw to throw, so the expected sums hold for the given order alone.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;
using Wendlow.Content;

namespace Tests.Board;

public sealed class RoundTests : WholeGame
{
    [Fact]
    public void A_lap_pays_for_each_hop_and_answer_and_is_stored_with_its_place()
    {
        BeginAtHome();
        // With all landmarks seen, their tile asks about the world.
        WendlowUserDataManager.CurrentJourney.CompletedBoards[0].LandmarkIndex = BoardController.CurrentCityConfig.SightItems.Count;
        var asked = 0;
        foreach (var (dice, kind) in new[]
        {
            (4, "Question"), (2, "Question"), (1, "Local"), (2, "Landmark"), (5, "Newspaper"), (2, "Shield"), (3, "Empty"), (5, "Question"),
                (4, "Local"), (4, "Go"), (4, "Question"),
        })
        {
            Roll(dice);
            if (kind is "Question" or "Landmark")
            {
                AnswerRight();
                asked++;
            }
            RoundOver();
            // A piece without an item yields an empty string, which matches no kind in the list
            // and so fails here.
            Assert.Equal(kind, Board.PlayerItem!.GetItem() is { } piece ? GameContent.Shipped.Boards.Main[piece.PosIndex] : "");
        }

        Assert.Equal(5, asked);
        // She had 60 dice and has thrown 11 for 36 hops. Three easy questions bring 60 each, one of medium difficulty 90, one about the world 180.
        // Two levels add 50 cash and 5 dice.
        Assert.Equal((60 - 11 + 5, 2), (Owned("Dice"), Owned("ShieldItemConfig")));
        Assert.Equal(100 + 36 * HopCash + 3 * 60 + 90 + 180 + 50, Owned("Cash"));
        Player.Wait(1);
        App.Quit();
        Loop.StepUntil(() => App.Over);
        using var documents = new Wendlow.Server.Documents(Database);
        // The 36 hops on a loop of 32 tiles end on tile 4, one lap further on. The document is
        // opened once the app is over.
        var stored = documents.Get("player", WendlowUserDataManager.PlayerID)!;
        Assert.Equal(4, (int)stored["CurrentJourney"]!["CompletedBoards"]![0]!["PlayerTileIndex"]!);
    }

    [Fact]
    public void Chance_cards_and_the_wheel_open_with_their_levels_and_pay_before_they_are_seen()
    {
        BeginAtHome();
        Roll(5);
        Player.WaitFor("Opens at 30 points.");
        ClaimLevels();
        EconomyManager.Instance.Economy.AddItem("ThousandExperience".GetItemFactory()!.Create(1));

        Roll(5);
        Player.WaitFor("Cash wheel");
        // Cash is read while the wheel is still on show and must be the same after the round, so
        // the prize is booked beforehand.
        var cash = Owned("Cash");
        Assert.InRange(cash, 100 + 10 * HopCash + 10, 100 + 10 * HopCash + 99);
        RoundOver();
        Assert.Equal(cash, Owned("Cash"));

        Roll(19);
        var before = cash + 19 * HopCash;
        var dice = Owned("Dice");
        Player.Tap("Continue");
        RoundOver();
        Assert.True(Owned("Cash") != before || Owned("Dice") != dice);
    }

    [Fact]
    public void Full_shields_turn_into_dice_and_who_has_none_left_is_told_so()
    {
        BeginAtHome();
        var economy = EconomyManager.Instance.Economy;
        economy.AddItem("ShieldItemConfig".GetItemFactory()!.Create(2));
        economy.RemoveItem("Dice".GetItemFactory()!.Create(59));
        // One die is left of 60 and this throw takes it. Tile 16 brings a shield, which finds
        // three held already and becomes one die, and the throw of 3 then spends that.
        Roll(16);
        RoundOver();
        Assert.Equal((3, 1), (Owned("ShieldItemConfig"), Owned("Dice")));

        Roll(3);
        Player.WaitFor("Not enough dice");
        Assert.Equal(0, Owned("Dice"));
    }

    BoardGame Board => Scene.First<BoardGame>()!;
}
