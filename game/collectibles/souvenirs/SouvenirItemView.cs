namespace Wendlow;

/// A souvenir with its marks. Of one that the player has not found there is only a shadow, or on a shelf a question mark.
public sealed class SouvenirItemView : RefreshingEconomyItemView
{
    const float ReceivedSeconds = 3.5f;

    /// So often `LoadImage` looks whether the picture has been asked for. A view that stays hidden never does so, and the wait needs an end.
    const int MostLooks = 50;

    readonly LoadingBackgroundImage _souvenirImageLoader = new() { Solid = false, Margins = 10 };
    readonly NotificationItem _notification = new() { Anchor = Anchor.TopRight, Pivot = new(0.85f, 0.8f) };
    readonly CheckMark _equipped = new() { Anchor = Anchor.BottomRight, Size = new(48), Active = false };
    readonly Image _favourite = new(Icons.Favourite) { Anchor = Anchor.TopLeft, Size = new(56), DieCut = true, Solid = false, Active = false };

    /// On once she has the souvenir and has seen it arrive.
    readonly BoolStateChanger _ownedState;

    readonly BoolStateChanger _loadingState;
    readonly Clip _purchased, _reset;
    readonly Newest _loads = new();
    bool _preAdded;

    public SouvenirItemView(bool onShelf = false)
    {
        var missing = new QuestionMark();
        var loading = new LoadingIcon { Anchor = Anchor.Center, Size = new(64) };
        Button = ScaleOnInput.ButtonFor(this, 0.92f);
        _ownedState = onShelf
            ? new(new SetEnabledStateSwitcher(missing, true, false), new SetCanvasGroupAlphaStateSwitcher(_souvenirImageLoader, 0, 1), Light())
            : new(new SetEnabledStateSwitcher(missing, false, false), Light());
        _ownedState.SetState(false);
        // A picture that is at hand needs no sign that it is coming.
        _loadingState = new(new InstantStateSwitcher<bool>(on => loading.Active = on && _souvenirImageLoader.Picture == null, [false, true]));
        Children = [Button, missing, loading, _souvenirImageLoader, _equipped, _favourite, _notification];

        // The shadow trembles ever harder, bursts into colour, and sways to rest.
        _purchased = new Clip("AnimSouvenirPurchased", ReceivedSeconds)
            .Track(0, 1.5f, way => _souvenirImageLoader.Angle = 12 * way * MathF.Sin(way * 50), 0, 1, Ease.Linear)
            .Track(0, 1.5f, Swell, 1, 0.8f, Ease.InQuad)
            .Track(1.5f, 1.9f, Swell, 0.8f, 1.2f, Ease.OutBack)
            .Track(1.5f, 1.6f, Illuminate, 0, 1)
            .Track(1.5f, ReceivedSeconds, way => _souvenirImageLoader.Angle = 6 * (1 - way) * MathF.Sin(way * 12), 0, 1, Ease.Linear)
            .Track(2.7f, ReceivedSeconds, Swell, 1.2f, 1.05f, Ease.InOutSine)
            .Call(1.5f, PlayOpenAudio);
        _reset = new Clip("Anim_souvenir_reset", 0.2f).Track(0, 0.2f, Swell, 1.05f, 1);
    }

    public SouvenirItemConfig? Config { get; private set; }
    public bool Unlocked => _ownedState.CurrentState;

    /// How dark it is while she has not found it. Many of them must not outshine those that she has.
    public float Shadow { get; init; } = 0.3f;

    public ITriggerEffect? OpenAudio { get; init; }

    /// Called after the view has been bound to the souvenir's type. `preAdded`: the player has it, but is still to see it arrive.
    public void Init(SouvenirItemConfig? config, bool preAdded)
    {
        Config = config;
        if (config != null && config.GetItemVisualConfig(VisualContexts.Usual) is not SouvenirItemVisuals)
        {
            Log.Error("No visuals found for souvenir " + config.TypeName);
            return;
        }
        _preAdded = preAdded;
        ShowOwned();
    }

    public void ForceUnlock() => _ownedState.SetState(true);

    public void SetEquipped(bool equipped) => _equipped.Active = equipped;

    public void SetFavourite(bool favourite) => _favourite.Active = favourite;

    /// Marks a souvenir that she has not seen yet. From then on it counts as seen.
    public void ShowNotification()
    {
        _notification.SetNotification(Terms.Get("New"), Config?.Seen(Wallet.Economy) == false);
        Config?.SetSeen(Wallet.Economy);
    }

    /// Asks for the picture, and does not wait until it has come.
    public Task LoadImageQuick()
    {
        if (Config == null)
            return Task.CompletedTask;
        var address = (Config.GetItemVisualConfig(VisualContexts.Usual) as SouvenirItemVisuals)?.ImageURL;
        _souvenirImageLoader.Init(WendlowManager.TempImageCache, address);
        if (string.IsNullOrEmpty(address))
        {
            _souvenirImageLoader.Picture = null;
            Log.Error("No image URL found for souvenir " + Config.TypeName);
        }
        return Task.CompletedTask;
    }

    /// Shows a sign for the half second after the picture has been asked for, whether it has come by then or not.
    public async Task LoadImage(CancellationToken token)
    {
        var wanted = _loads.Begin(this);
        await LoadImageQuick();
        _loadingState.SetState(true, force: true);
        for (var look = 0; look < MostLooks && wanted() && !_souvenirImageLoader.IsImageLoaded(); look++)
            await Game.Seconds(0.1f, token);
        await Game.Seconds(0.5f, token);
        if (wanted())
            _loadingState.SetStateAnimated(false, this);
    }

    public async Task PlayReceivedAnimation(CancellationToken token = default)
    {
        this.Play(_purchased);
        await Game.Seconds(ReceivedSeconds, token);
        _preAdded = false;
        ForceUnlock();
        if (Shown)
            this.Play(_reset);
    }

    public void PlayOpenAudio() => OpenAudio?.Trigger();

    protected override void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        base.OnItemUpdated(item, itemFactory);
        if (Alive)
            ShowOwned();
    }

    void ShowOwned() => _ownedState.SetState(Amount >= 1 && !_preAdded, force: true);

    void Swell(float size) => _souvenirImageLoader.Scale = new(size);

    void Illuminate(float light)
    {
        _souvenirImageLoader.DieCut = light > 0;
        _souvenirImageLoader.Tint = Calc.Blend(Hues.Night.Fade(Shadow), SKColors.White, light);
    }

    InstantStateSwitcher<float> Light() => new(Illuminate, [0, 1]);

    sealed class QuestionMark : Node2D
    {
        public QuestionMark() => Add(new Label { Text = "?", Style = Fonts.Heading.In(SKColors.White.Fade(0.7f)), Align = Align.Center });

        protected override void Draw(SKCanvas canvas) =>
            canvas.Disc(Area.MidX, Area.MidY, Math.Min(Area.Width, Area.Height) * 0.36f, Hues.Night.Fade(0.45f));
    }
}
