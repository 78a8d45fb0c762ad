using LiveOps;
using Tallymar;
using Tests.Startup;
using Wendlow;
using Wendlow.Content;

namespace Tests.Board;

/// For tests that work the board's controller while the home screen waits. They begin with `Sit`: until the next start no level is celebrated.
public abstract class BoardPlay(GameContent? served = null, Wendlow.Server.Others? others = null) : WholeGame(served, others: others)
{
    private protected static BoardViewController Controller => BoardController;
    private protected static BoardGame Table => Controller.BoardGame;
    private protected static TileData Piece => Table.PlayerItem!.GetItem()!;
    private protected static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    private protected void Sit()
    {
        BeginAtHome();
        ClaimLevels();
        // Takes away the throws that are laid ready for a newcomer.
        Controller.QueueDiceRolls([]);
    }

    private protected static void Give(string type, int amount) => Wallet.Economy.AddItem(type.GetEconomyItem(amount)!);

    private protected static void Multiply(int multiplier)
    {
        Controller.Assets.Items.DiceMultiplierUnlock.AlwaysOwned = true;
        WendlowUserDataManager.DiceMultiplierIndex = WendlowUserDataManager.DiceMultipliers.ToList().IndexOf(multiplier);
        Assert.Equal(multiplier, WendlowUserDataManager.GetDiceMultiplier());
    }

    /// Puts an event or offer into the game, and has it run from now on.
    private protected static T Running<T>(EventFeatureController features, T content) where T : IFeatureContent, IItemFactory
    {
        Wallet.Economy.AddFactories([content]);
        features.AddFeatures([new DummyFeature(content.ContentId, true)], [content]);
        features.Update();
        return content;
    }

    private protected void Finish(Task play)
    {
        Loop.StepUntil(() => play.IsCompleted, what: "the end of the move");
        play.GetAwaiter().GetResult();
    }

    private protected void Land(int tile)
    {
        Piece.PosIndex = tile;
        Finish(Controller.PlayTileEffects(1, Controller.Home, default));
    }

    private protected Task Ask(QuestionType type)
    {
        _ = Controller.PreloadQuestions(null);
        return Controller.LoadQuestionView(type, default);
    }

    /// She gives no answer, has no shield to forgive that, and turns a second chance down.
    private protected void LetTimeRunOut(Task asking)
    {
        Wallet.Economy.UpdateItem("ShieldItemConfig".GetEconomyItem(0)!);
        Loop.StepUntil(() => asking.IsCompleted || Player.Sees("Second chance"), limit: 120);
        if (!asking.IsCompleted)
            GiveUp();
        Finish(asking);
    }

    /// The back key warns her first, as the cross does.
    private protected void GiveUp()
    {
        Player.Strike(Key.Escape);
        Player.WaitFor("Close once more to give up.");
        Player.Wait(0.5f);
        Player.Strike(Key.Escape);
    }

    private protected IEnumerable<string> Gains(string type) =>
        Reported().Where(it => it.Name == "CurrencyGot" && it["Currency_Type"] == type).Select(it => $"{it["reason"]} {it["Amount"]}");

    private protected sealed class Points : BaseGameEvent
    {
        public override Type ItemTransactorType => typeof(CurrencyUserDataItemTransactor);
    }
}
