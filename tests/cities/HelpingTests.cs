using Tallymar;
using Tests.Service;
using Wendlow;

namespace Tests.Cities;

public sealed class HelpingTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<LogLine> _errors = [];

    public HelpingTests()
    {
        _player = new(_loop);
        _loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                _errors.Add(line);
        };
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task Who_makes_everybody_happy_flies_on_and_is_found_there_again()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.Tap("City");
        _player.WaitFor("Ticket to Rome");
        var economy = EconomyManager.Instance.Economy;
        var cash = "Cash".GetItemFactory()!;
        int Cash() => economy.GetItem(cash)!.Amount;

        // 50 for the first step; 150 for the second are too many.
        Assert.Equal(100, Cash());
        Help(0);
        Assert.Equal(50, Cash());
        _player.WaitFor("1/15");
        Help(0);
        _player.Tap("Later");
        Assert.Equal(50, Cash());

        economy.AddItem(cash.Create(5 * 480 - 100));
        for (var local = 0; local < 5; local++)
            for (var step = local == 0 ? 1 : 0; step < 3; step++)
                Help(local);
        Assert.Equal((0, 1), (Cash(), "TravelTicket".GetEconomyItem()!.Amount));
        Assert.Equal(15 * 5, EconomyManager.Instance.ProgressionCurrencyAmount);

        _player.Tap("Fly to Rome");
        // Among other things the help has brought a pack of cards.
        _player.WaitFor("Level 3!");
        _player.Tap("Tap to open");
        _player.Tap("Tap to collect");
        _player.Tap("City");
        _player.WaitFor("Ticket to London");
        Assert.Equal(0, "TravelTicket".GetEconomyItem()!.Amount);
        var score = WendlowUserDataManager.GetPlayerScore();
        _loop.Run(WendlowUserDataManager.Save);

        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.Tap("City");
        _player.WaitFor("Ticket to London");
        Assert.True(WendlowManager.Cities[0].LocalsCompleted());
        Assert.Equal(score, WendlowUserDataManager.GetPlayerScore());
        Assert.Empty(_errors);
    }

    void Help(int local) => _player.Tap(Scene.First<HelpCityTabView>()!.BuyHelpCityItemViewPool.GetItemViews()[local].Find<PriceButton>()!);
}
