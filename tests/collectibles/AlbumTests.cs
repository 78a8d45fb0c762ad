using Tallymar;
using Tests.Service;
using Tests.Startup;
using Wendlow;

namespace Tests.Collectibles;

public sealed class AlbumTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<LogLine> _errors = [];

    public AlbumTests()
    {
        _player = new(_loop);
        _loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                _errors.Add(line);
        };
    }

    static Economy Economy => EconomyManager.Instance.Economy;
    static CityConfig Paris => WendlowManager.Cities[0];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task A_full_set_is_paid_once_and_what_is_new_is_marked_once()
    {
        await using var world = await World.Start();
        void Play() => _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        Play();
        _player.WaitFor("Roll");
        WholeGame.ClaimLevels();
        Economy.AddItems(Paris.CityCollectibles.IncludedItems.Skip(1).Select(card => card.Create(1)));
        Economy.AddItem(Paris.SouvenirItemConfigs[4].Create(1));

        _player.Tap("City");
        _loop.StepUntil(() => Scene.First<TabBar>()!.NotificationForTab(0).Text == "12");
        _player.Tap("Album");
        _player.Tap("City of Light");
        _player.WaitFor("11 of 12 cards");
        Assert.Equal(12, Marked());
        Assert.False(_player.Sees("Claim"));

        Economy.AddItem(Paris.CityCollectibles.IncludedItems[0].Create(1));
        _player.WaitFor("12 of 12 cards");
        var dice = "Dice".GetEconomyItem()!.Amount;
        _player.Tap("Claim");
        Assert.Equal(dice + 40, "Dice".GetEconomyItem()!.Amount);
        _loop.StepUntil(() => !_player.Sees("Claim"));

        // The dice fly for a while.
        _player.Wait(2);
        _player.Strike(Key.Escape);
        _player.WaitFor("Eternal City");
        _player.Tap("City of Light");
        _player.WaitFor("12 of 12 cards");
        Assert.Equal(1, Marked());
        _player.Tap("Bicycle");
        _player.WaitFor("35.00% have it");
        _player.Strike(Key.Escape);

        _loop.Run(WendlowUserDataManager.Save);
        Play();
        _player.Tap("Album");
        _player.Tap("City of Light");
        _player.WaitFor("12 of 12 cards");
        Assert.Equal(0, Marked());
        Assert.False(_player.Sees("Claim"));
        Assert.Empty(_errors);
    }

    [Fact]
    public async Task Packs_that_were_won_anywhere_are_opened_at_home()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.WaitFor("Roll");
        Economy.AddItem("PremiumCardPackItemConfig".GetEconomyItem(1));
        Economy.AddItem("CardPackItemConfig".GetEconomyItem(1));
        _player.Tap("City");
        foreach (var pack in new[] { "Card pack", "Golden card pack" })
        {
            _player.WaitFor(pack);
            _player.Tap("Tap to open");
            _player.Tap("Tap to collect");
        }
        _player.Tap("Board");
        _player.WaitFor("Roll");
        Assert.NotEqual(0, Paris.GetCollectedCards());
        Assert.Empty(_errors);
    }

    [Fact]
    public async Task A_souvenir_can_be_bought_once()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.Tap("Album");
        _player.Tap("City of Light");
        _player.Tap("?");
        Economy.AddItem("Cash".GetEconomyItem(4999 - 100));
        _player.Tap("5,000");
        Assert.Equal((4999, 0), ("Cash".GetEconomyItem()!.Amount, Paris.GetCompletedSouvenirs()));

        Economy.AddItem("Cash".GetEconomyItem(5001));
        var score = WendlowUserDataManager.GetPlayerScore();
        _player.Tap("5,000");
        _player.Tap("5,000");
        Assert.Equal((5000, 1), ("Cash".GetEconomyItem()!.Amount, Paris.GetCompletedSouvenirs()));
        Assert.Equal(score + 100, WendlowUserDataManager.GetPlayerScore());
        _loop.StepUntil(() => !_player.Sees("5,000"));
        _player.Strike(Key.Escape);
        _player.WaitFor("Souvenirs  1/5");
        Assert.Empty(_errors);
    }

    [Fact]
    public async Task What_the_player_has_twice_is_traded_for_a_pack()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.WaitFor("Roll");
        var cards = Paris.CityCollectibles.IncludedItems;
        Economy.AddItems(Enumerable.Repeat(cards[0], 6).Concat(Enumerable.Repeat(cards[1], 7)).Select(card => card.Create(1)));
        Assert.Equal(11, "CardDuplicates".GetEconomyItem()!.Amount);
        _player.Tap("Album");
        _player.Tap(Scene.First<CollectiblesTabView>()!.DuplicatesButton);
        _player.Tap("25");
        Assert.Equal(11, "CardDuplicates".GetEconomyItem()!.Amount);
        _player.Tap("10");
        Assert.Equal((1, 2), ("CardDuplicates".GetEconomyItem()!.Amount, Paris.GetCollectedCards()));
        _player.Tap("Tap to open");
        _player.Tap("Tap to collect");
        _player.WaitFor("City of Light");
        Assert.Empty(_errors);
    }

    static int Marked() => Scene.First<CollectiblesTabView>()!.FindAll<Badge>(hidden: false).Count(badge => badge.Text == "NEW");
}
