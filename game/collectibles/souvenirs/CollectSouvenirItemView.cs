namespace Wendlow;

/// A souvenir arrives with its story, in the light of its rarity. For one that the player has already she gets an extra shield.
public sealed class CollectSouvenirItemView : PrizeRevealView
{
    /// What the statistics hear of such a shield, and of a souvenir that is only given here, whatever has brought it.
    public const string Reason = "Loot crate";

    const float Enlarged = 1.654f, Flight = 0.8f, PromptHeight = -740;

    readonly BigHeaderText _bigHeaderText = new(size: 96) { Anchor = Anchor.Center, Offset = new(0, 620), Width = 1000 };
    readonly Ribbon _newSouvenirText = new(Terms.Get("New souvenir")) { Anchor = Anchor.Center, Offset = new(0, -260), Tone = Hues.Gold };
    readonly BigHeaderText _duplicateText = new(Terms.Get("Souvenir/Duplicate"), 60) { Anchor = Anchor.Center, Offset = new(0, 505), Width = 1000 };
    readonly Label _xpText = new() { Style = Fonts.Prize, Anchor = Anchor.Center, Offset = new(0, -400), Inlays = [Picture.Shipped("glowing-star")] };
    readonly Label _souvenirName = new() { Style = Fonts.Title, Align = Align.Center };
    readonly Label _souvenirDescription = new() { Style = Fonts.Body.At(44), Align = Align.Center, Wrap = true };
    readonly Label _spareText = new() { Text = Terms.Get("Souvenir/Spare"), Style = Fonts.Label.In(Hues.Quiet), Align = Align.Center };
    readonly Label _claimText = Prompt("Souvenir/Claim", PromptHeight), _continueText = Prompt("Souvenir/Continue", PromptHeight);
    readonly Node2D _unlockedCG, _iconCG;
    readonly SouvenirItemView _souvenirItemView = new() { Touchable = false, Shadow = 0.8f, OpenAudio = new PlayAudioTriggerEffect("CollectableAppear2") };
    bool _duplicate, _alreadyGiven;

    public CollectSouvenirItemView()
    {
        _unlockedCG = new Card(Gaps.XS)
        {
            Anchor = Anchor.Center,
            Pivot = new(0.5f, 1),
            Offset = new(0, -220),
            Width = 900,
            Padding = new(Gaps.L),
            Children = [_souvenirName, _souvenirDescription, _spareText],
        };
        _iconCG = new() { Anchor = Anchor.Center, Offset = new(0, 170), Size = new(370), Children = [_souvenirItemView] };
        Title.Active = false;
        foreach (var part in (Node2D[])[_bigHeaderText, _duplicateText, _newSouvenirText, _xpText, _unlockedCG, _claimText, _continueText])
            Contents.Add(part);
        // The picture flies on when all else has faded.
        Add(_iconCG);
    }

    public required IItemFactory SouvenirDuplicateItemConfig { get; init; }
    public required TieredCurrencyItemConfig ExperienceItemConfig { get; init; }

    /// Their colours are those of the rarities, from the common to the legendary.
    public required IReadOnlyList<TrailmoorLootCrate> LootCrates { get; init; }

    public MoveTargetHandle? MoveTargetHandle { get; init; }

    public ViewLoader FireworkViewLoader { get; init; } = new FindInSceneViewLoader();

    /// Off where there is no service, as in the gallery.
    public bool FetchesTexts { get; set; } = true;

    /// Seconds before it can be claimed.
    public float AppearDuration { get; init; } = 0.3f;

    public SouvenirItemConfig? SouvenirItemConfig { get; private set; }
    public CompletedExplosions? CompletedExplosions { get; private set; }

    /// Call it before `Init` when the player has just been given the souvenir: it is new although she has it.
    public void PreAddSouvenir() => _alreadyGiven = true;

    /// Call it before `Init` when she had it already, and has just been given the shield for it.
    public void PreAddSpare() => _alreadyGiven = _duplicate = true;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        SouvenirItemConfig = Wallet.Economy.GetFactory(item.TypeName) as SouvenirItemConfig;
        if (SouvenirItemConfig is not { } souvenir)
            return;
        if (!_alreadyGiven)
            _duplicate = Wallet.Economy.AmountOf(souvenir) > 0;
        CompletedExplosions = FireworkViewLoader.GetView<CompletedExplosions>();
        _xpText.Markup = Terms.Get("Souvenir/Gain").Replace("[X]", SouvenirItemConfig.Worth.ToString());
        // A new one stays a shadow until it is claimed, whenever it is given.
        _souvenirItemView.Follow(souvenir, Wallet.Economy, preAdded: !_duplicate);
        Light(LootCrates[Math.Min(souvenir.Index, LootCrates.Count - 1)].Color);
        ShowCity(souvenir);
        ShowTexts(souvenir);
        foreach (var part in (ReadOnlySpan<Node2D>)[_newSouvenirText, _claimText, _continueText, _unlockedCG])
            part.Alpha = 0;
        foreach (var part in (ReadOnlySpan<Node2D>)[_newSouvenirText, _claimText, _xpText])
            part.Active = !_duplicate;
        _newSouvenirText.Scale = Vector2.Zero;
        _souvenirItemView.Scale = Vector2.Zero;
        _duplicateText.Active = _duplicate;
        _spareText.Active = _duplicate;
    }

    /// What is still to be given is given before the first wait, so that closing the game loses nothing.
    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        if (SouvenirItemConfig is { } souvenir)
        {
            if (!_alreadyGiven)
                Wallet.Earn(_duplicate ? SouvenirDuplicateItemConfig.Create(1) : souvenir.Create(GetItem()!.Amount), Reason);
            if (FetchesTexts)
                RefreshTexts(souvenir).Forget();
            await _souvenirItemView.LoadImageQuick();
            await ComeIntoView(token);
            if (!_duplicate)
                await Claim(token);
            _unlockedCG.FadeTo(1, 0.2f);
            await WaitForTap(_continueText, token);
            await FlyOut(token);
            if (!_duplicate)
                await FlyExperience(token);
        }
        Destroy(after: 0.15f);
    }

    async Task WaitForTap(Label prompt, CancellationToken token)
    {
        prompt.FadeTo(1, 0.2f);
        await ClickScreenButton.OnClickAsync(token);
        prompt.StopMoves();
        prompt.FadeTo(0, 0.05f);
    }

    void ShowCity(SouvenirItemConfig souvenir)
    {
        if (souvenir.SouvenirCityNameColor is { Length: > 0 } code)
        {
            if (SKColor.TryParse(code.StartsWith('#') ? code : "#" + code, out var color))
                _bigHeaderText.TextGradient = new(color, color);
            else
                Log.Error("Invalid color code: " + code);
        }
        _bigHeaderText.Active = souvenir.SouvenirCityName != "";
        _bigHeaderText.SetText(souvenir.SouvenirCityName);
    }

    void ShowTexts(SouvenirItemConfig souvenir)
    {
        _souvenirName.Text = souvenir.SouvenirName;
        _souvenirDescription.Text = souvenir.SouvenirDescription;
    }

    async Task RefreshTexts(SouvenirItemConfig souvenir)
    {
        await souvenir.LoadInfo();
        if (Alive)
            ShowTexts(souvenir);
    }

    Task ComeIntoView(CancellationToken token)
    {
        Appear();
        _souvenirItemView.ScaleTo(Enlarged, 0.3f, Ease.OutBack);
        _newSouvenirText.FadeTo(1, 0.15f);
        _newSouvenirText.ScaleTo(1, 0.3f, Ease.OutBack, delay: 0.15f);
        AudioManager.Instance.PlayAudioClip("CollectableAppear");
        Ground.Shine();
        return Game.Seconds(AppearDuration, token);
    }

    async Task Claim(CancellationToken token)
    {
        await WaitForTap(_claimText, token);
        _newSouvenirText.FadeTo(0, 0.05f);
        _xpText.Active = false;
        CompletedExplosions?.PlayConfetti(withFanfare: true, delay: 1500).Forget();
        await _souvenirItemView.PlayReceivedAnimation(token);
    }

    async Task FlyOut(CancellationToken token)
    {
        FadeOut();
        Uncover(delay: 0);
        _iconCG.FadeTo(0, 0.16f, delay: 0.6f);
        _iconCG.ScaleTo(0.05f, Flight, Ease.InBack);
        if (MoveTargetHandle?.TargetScript is not { } target)
            return;
        await _iconCG.MoveTo(target.WorldPosition, Flight, Ease.InBack).Ended.WaitAsync(token);
        if (target.Parent is Node2D { Shown: true } place)
            await place.Punch(0.1f, 0.2f, vibrato: 1).Ended.WaitAsync(token);
    }

    /// The score is counted anew while its counter waits for the flight.
    Task FlyExperience(CancellationToken token)
    {
        Wallet.Economy.PauseItemUpdatedCallbacks(ExperienceItemConfig);
        WendlowUserDataManager.RefreshExperience();
        return EconomyManager.Instance.AnimateCollection(ExperienceItemConfig.Create(SouvenirItemConfig.Worth), Parent, WorldPosition, token);
    }
}
