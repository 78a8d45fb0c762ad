/*
 * Builds the whole overlay once in the constructor and fills it in Init, which has to run before
 * the view is shown. Its parts move independently: _landmarkInfoVisible slides the card at the
 * top, Withdraw moves the controls at the bottom for the show and hide clips, and the great
 * moments flash by themselves. UpdateProgress feeds the bar and the caption of the main button,
 * while RefreshUI decides whether more shields are offered. The view makes no decision about the
 * run and only exposes its buttons.
 */
namespace Wendlow;

/// What lies over the board during a landmark run: above, how far she is; below, until she sets out, the way to more shields and the button to begin.
public sealed partial class LandmarkView : AnimationView
{
    /// <summary>
    /// Slide is in seconds and serves the card, both clips and the wait in AnimateView. Away is the
    /// distance the controls sink; the card travels to half of it, 310.
    /// </summary>
    const float Slide = 0.3f, Away = 620, StampSize = 150;

    readonly BigHeaderText _nameText = new(size: 54);
    readonly Bar _progressBar = new() { Height = 44 };
    readonly PassportLandmarkItemView _landmarkItemView;
    readonly HUDItemsEconomyItemView _shieldsEconomyItemView;
    readonly PriceItemView _adPriceItemView;
    readonly BoolStateChanger _landmarkInfoVisible;
    readonly Column _controls = new(Gaps.M) { Anchor = Anchor.Bottom, Offset = new(0, 2 * Gaps.L), Width = Sizes.Popup };
    readonly Label _diceRollText = new() { Style = Fonts.Heading.On(Hues.Play), Align = Align.Center, AlignDown = Align.Center };
    readonly ItemVisualsHandle _completedVisualsHandle;
    readonly IItemFactory _shieldsItemConfig;
    readonly RewardedAdPlacement _adPlacement;
    readonly ITriggerEffect _updateProgressEffect;
    /// <summary>
    /// Null until Init. HideCompleted finds the picture of the finished landmark by it.
    /// </summary>
    SightsItemConfig? _sightsItemConfig;
    /// <summary>
    /// Kept so that the next update can stop it; two at once would both write the bar's value.
    /// </summary>
    Tween? _filling;

    public LandmarkView(Assets assets)
    {
        _completedVisualsHandle = assets.Landmarks.CutOutVisuals;
        _shieldsItemConfig = assets.Items.ShieldItemConfig;
        _adPlacement = assets.Products.ShieldAd;
        _landmarkItemView = new(assets.Cities.IconVisuals, assets.Cities.BackgroundVisuals) { Size = new(StampSize) };
        _shieldsEconomyItemView = ItemTemplates.Counter<HUDItemsEconomyItemView>(assets.Items.HudVisuals, Icons.Shield);
        _shieldsEconomyItemView.NoCapItemConfig = assets.Items.NoCapShieldItemConfig;
        _adPriceItemView = FilmPrice();
        _updateProgressEffect = new PunchScaleEffect(_progressBar, 1.05f);

        // On paper the name needs neither shadow nor outline.
        _nameText.Style = _nameText.Style with { Shadow = SKColors.Transparent };
        _nameText.SetGraphics(new(new(Hues.Ink, Hues.Ink), SKColors.Transparent, SKColors.Transparent));
        var progress = new Column(Gaps.XS) { Grow = 1, Children = [_nameText, _progressBar] };
        var info = new Card
        {
            Anchor = Anchor.Top,
            Offset = new(0, -Gaps.L),
            Width = Sizes.Popup,
            Children = [new Row(Gaps.M) { Children = [_landmarkItemView, progress, _shieldsEconomyItemView] }],
        };
        // Offsets count upwards: at rest the card hangs Gaps.L below the top edge, and hidden it
        // lies 310 above it.
        _landmarkInfoVisible = new(new SetAnchoredPositionStateSwitcher(info, new(0, Away / 2), info.Offset)
        {
            Duration = Slide,
            AnimationCurve = Ease.OutCubic,
        });

        var hint = new Label { Text = Terms.Get("Landmark/ShieldHint"), Style = Fonts.Body, Wrap = true };
        var shield = new Image(Icons.Shield) { DieCut = true, Solid = false, Size = new(Sizes.Tool) };
        var offer = new Row(Gaps.M) { Children = [shield, new Column { Grow = 1, Children = [hint, _adPriceItemView] }, AdButton] };
        // The button's own caption is empty, so ShowRollButton writes into this label instead.
        RollDiceButton.Add(_diceRollText);
        var buttons = new Row(Gaps.M) { Justify = Align.Center, Children = [CancelButton, NextRoundButton, RollDiceButton] };
        _controls.Add(new Card { Children = [offer] });
        _controls.Add(buttons);

        Solid = false;
        Children = [new Spread { Children = [info, _controls] }, .. BuildMoments()];
        // Both clips drive the same method, from 1 to 0 to show and from 0 to 1 to hide. OutBack
        // overshoots: at a part of -0.1 the controls stand 62 above their place before they
        // settle.
        Action<float> withdraw = Withdraw;
        ShowClip = new Clip("Show", Slide).Track(0, Slide, withdraw, 1, 0, Ease.OutBack);
        HideClip = new Clip("Hide", Slide).Track(0, Slide, withdraw, 0, 1, Ease.InCubic);
    }

    /// <summary>
    /// Blank until the first UpdateProgress gives it a caption.
    /// </summary>
    public PushButton NextRoundButton { get; } = new("", Hues.Play) { Size = new(Sizes.ButtonWidth, Sizes.Button), Rests = true };
    public PushButton AdButton { get; } = new(Terms.Get("Landmark/Watch"), Hues.Info) { Size = new(250, Sizes.SmallButton), Rests = true };

    // For a run that is walked with the die. In the game none is.
    public PushButton RollDiceButton { get; } = new("", Hues.Play) { Size = new(Sizes.ButtonWidth, Sizes.Button), Active = false };
    public PushButton CancelButton { get; } = new(Terms.Get("Landmark/NotNow"), Hues.Paper) { Active = false };
    public SKColor RollButtonDefaultColor { get; set; } = Hues.Play;
    public SKColor RollButtonAutoColor { get; set; } = Hues.Info;

    /// `landmarkQuestionsItemConfig` plays no part.
    public void Init(Economy economy, SightsItemConfig sightsItemConfig, ScriptableObjectItemConfig? landmarkQuestionsItemConfig)
    {
        _sightsItemConfig = sightsItemConfig;
        // Looked up under the same look as the completion picture, so name and figure belong
        // together.
        var name = sightsItemConfig.VisualsFor(_completedVisualsHandle.Name).GetName(0);
        _completedText.SetText(Terms.Format("Landmark/Completed", name));
        _nameText.SetText(name);
        _splashNameText.SetText(name);
        _landmarkItemView.Init(economy, sightsItemConfig);
        _landmarkItemView.InitIntro(sightsItemConfig.Create(0));
        _shieldsEconomyItemView.Init(economy, _shieldsItemConfig);
        _shieldsEconomyItemView.VisibleStateChanger?.SetState(true, force: true);
        // Set without a slide, so a view that is filled again starts with the card out of sight,
        // whatever the last run left behind.
        _landmarkInfoVisible.SetState(false, force: true);
        // Also makes the controls inactive, which AnimateView takes to mean that there is nothing
        // to hide.
        Withdraw(1);
        RefreshUI(economy);
    }

    public void RefreshUI(Economy economy)
    {
        // The price line depends on this alone, the button also on films being left. With too few
        // shields and 0 films the line stays, to say that there are none, and only the button
        // goes.
        var wantsShields = WendlowUserDataManager.GetLifeBuoyCount() < LandmarkViewController.EnoughShields;
        _adPriceItemView.Init(economy, _adPlacement);
        _adPriceItemView.Init(_adPlacement.Create(0));
        _adPriceItemView.Active = wantsShields;
        AdButton.Active = wantsShields && economy.AmountOf(_adPlacement) > 0;
    }

    public void UpdateProgress(int current, int total)
    {
        // The new tween starts from where the bar stands now, so stopping the old one halfway
        // causes no jump. The cast keeps the fraction: 3 of 12 gives 0.25, where whole numbers
        // would give 0. The total must be above zero.
        _filling?.Stop();
        _filling = new(this, _progressBar.Value, (float)current / total, 0.2f, share => _progressBar.Value = share, Ease.Linear);
        _progressBar.Text = $"{current}/{total}";
        // A run that falls back to 0 gets the caption of a fresh start again.
        NextRoundButton.Text = Terms.Get(current > 0 ? "Landmark/GoOn" : "Landmark/Start");
        _updateProgressEffect.Trigger();
    }

    public void ShowLandmarkInfo(bool show) => _landmarkInfoVisible.SetStateAnimated(show, this);

    /// Buttons that are out of sight do not show themselves in order to leave.
    public Task AnimateView(bool show, CancellationToken token)
    {
        if (show || _controls.Active)
            return PlayAnimationClip(show ? ShowClip : HideClip, token);
        // Stops a show clip that has only just begun and would still bring the controls in. The
        // wait lasts as long as the clip would, so a caller's timing is the same either way.
        this.StopClip();
        return Game.Seconds(Slide, token);
    }

    public void StartAutoRoll()
    {
        ShowRollButton(Terms.Get("Landmark/Rolling"), RollButtonAutoColor);
        RollDiceButton.ScaleTo(0.95f, 0.1f).Loop(2, back: true);
    }

    public void StopAutoRoll() => ShowRollButton(Terms.Get("Landmark/Roll"), RollButtonDefaultColor);

    void ShowRollButton(string text, SKColor tone)
    {
        _diceRollText.Markup = text;
        // Starts from the tone the button has at this moment, so a change in the middle of another
        // does not jump.
        RollDiceButton.ColorTo(RollDiceButton.Tone, tone, 0.1f, color => RollDiceButton.Tone = color);
    }

    /// <summary>
    /// The part is the share of the way out. At 0.5 the controls lie 310 lower at half alpha; from
    /// 1 on they are inactive. Alpha is clamped because the part can fall below 0, while the shift
    /// follows it freely.
    /// </summary>
    void Withdraw(float part)
    {
        _controls.Shift = new(0, -Away * part);
        _controls.Alpha = Math.Clamp(1 - part, 0, 1);
        _controls.Active = part < 1;
    }

    /// <summary>
    /// The two labels are handed over twice: as properties, through which the price view can write
    /// them, and in the row, which gives them their place beside the film icon.
    /// </summary>
    static PriceItemView FilmPrice()
    {
        var price = new Label { Style = Fonts.Small };
        var left = new Label { Style = Fonts.Small };
        var film = new Image(Icons.Film) { Solid = false, Size = new(Sizes.InlineIcon) };
        return new()
        {
            AmountText = price,
            RewardedVideoAmountText = left,
            FreeTerm = "Landmark/FilmsLeft",
            UnavailableTerm = "Landmark/NoFilms",
            Children = [new Row(Gaps.XS) { Children = [film, price, left] }],
        };
    }
}
