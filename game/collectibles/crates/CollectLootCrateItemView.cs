namespace Wendlow;

/// A crate whose souvenir may become rarer with each tap, until it opens.
public sealed class CollectLootCrateItemView : RevealView
{
    const float Try = 0.45f, Opening = 0.3f, Flight = 0.8f;

    readonly Image _crate = new() { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(540) };
    readonly ChanceDots _dots = new() { Anchor = Anchor.Top, Offset = new(0, -370) };
    readonly PushButton _openNow = new(Terms.Get("OpenNow"), Hues.Info) { Anchor = Anchor.Bottom, Offset = new(0, 300), Size = new(360, 100) };

    public CollectLootCrateItemView()
    {
        Table.Add(_crate);
        Table.Add(_dots);
        Table.Add(_openNow);
    }

    protected override async Task Open(CancellationToken token)
    {
        var type = (LootCrateItemConfig)Type;
        Show(type);
        using var skipping = CancellationTokenSource.CreateLinkedTokenSource(token);
        Skip(skipping).Forget();
        await WaitForTap("TapToTry", skipping.Token).Quiet();
        token.ThrowIfCancellationRequested();

        // All luck is decided here. What follows only shows it.
        var upgrades = type.GetRandomUpgrades();
        var souvenir = type.GetRandomSouvenir((Rarity)upgrades.Count(rises => rises));
        var isNew = Wallet.Economy.AmountOf(souvenir) < 1;
        Wallet.Spend(type.Create(1), "Loot crate");
        using var won = new PaidRewards([isNew ? souvenir.Create(1) : "SouvenirDuplicate".GetEconomyItem(1)!], "Loot crate");
        await ShowUpgrades(upgrades, skipping.Token).Quiet();
        skipping.Cancel();
        token.ThrowIfCancellationRequested();
        ShowRarity((Rarity)upgrades.Count(rises => rises));
        await ShowSouvenir(new(souvenir, isNew), token);
    }

    async Task Skip(CancellationTokenSource skipping)
    {
        await _openNow.OnClickAsync(skipping.Token);
        skipping.Cancel();
    }

    void Show(LootCrateItemConfig type)
    {
        _crate.Picture = type.Icon;
        _crate.Alpha = 1;
        _crate.Scale = Vector2.Zero;
        _crate.ScaleTo(1, 0.4f, Ease.OutBack);
        _dots.Active = true;
        _openNow.Active = true;
        _dots.Clear();
        ShowRarity(Rarity.Common);
        AudioManager.Instance.PlayAudioClip("GiftJingle");
    }

    void ShowRarity(Rarity rarity) => Light(Terms.Get($"Crate/{rarity}"), rarity.Tone());

    async Task ShowUpgrades(IReadOnlyList<bool> upgrades, CancellationToken token)
    {
        var rarity = Rarity.Common;
        foreach (var (i, rises) in upgrades.Index())
        {
            if (i > 0)
                await WaitForTap("TapToTry", token);
            token.ThrowIfCancellationRequested();
            _dots.Add(rises);
            if (rises)
                ShowRarity(++rarity);
            await ShowTry(rises, token);
        }
        await WaitForTap("TapToOpen", token);
    }

    Task ShowTry(bool rises, CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip(rises ? "LootBoxUpgradeSuccess" : "LootBoxUpgradeFail");
        if (rises)
        {
            _crate.Punch(0.3f, Try, 6);
            Spark();
        }
        else
            _crate.ShakeAngle(10, Try);
        return Game.Seconds(Try, token);
    }

    async Task ShowSouvenir(WonSouvenir souvenir, CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("LootBoxOpen");
        _dots.Active = false;
        _openNow.Active = false;
        _crate.ScaleTo(1.6f, Opening, Ease.InQuad);
        _crate.FadeTo(0, Opening, Ease.InQuad);
        await Game.Seconds(Opening, token);
        CompletedExplosions.Celebrate(withFanfare: true);
        Table.Add(souvenir).Appear();
        AudioManager.Instance.PlayAudioClip("CollectableAppear");
        await WaitForTap("TapToCollect", token);
        souvenir.FlyTo(Target, Flight);
        await Flow.SkippableDelay(Flight, token);
    }
}
