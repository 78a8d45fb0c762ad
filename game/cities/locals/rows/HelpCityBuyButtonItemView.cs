namespace Wendlow;

/// A local among those who can be helped: what the next step costs, and whether the player can pay it.
public sealed class HelpCityBuyButtonItemView : RefreshingEconomyItemView
{
    readonly Avatar _face = new() { Size = new(124) };
    readonly Label _name = new() { Style = Fonts.Small.In(Hues.Ink), Align = Align.Center };
    readonly PriceButton _price = new();
    readonly Label _happy = new() { Text = Terms.Get("HelpCityPerson/Happy"), Style = Fonts.Label.In(Hues.Go.Deep()), Height = 84, Align = Align.Center };
    readonly CheckMark _done = new() { Anchor = Anchor.At(0.86f, 0.16f), Pivot = new(0.5f), Size = new(44), Free = true };
    readonly CappedEconomyItemView _count;
    readonly Row _pipsLine = new(6), _faceLine = new() { Justify = Align.Center };
    readonly ItemViewPool<HelpCityPersonProgressItemView> _pips;
    readonly Card _card;
    HelpCityPersonItemVisuals? _visuals;
    IEconomyItem? _economyItem, _repairCost;
    Avatar? _portrait;
    SKColor _stepTone = Hues.Off;
    Tween? _turning;
    bool _raided;

    public HelpCityBuyButtonItemView()
    {
        var pips = _pipsLine;
        var count = new Label();
        Grow = 1;
        Button = _price;
        _pips = new(pips, () => new());
        _count = new() { AmountText = count, Anchor = _done.Anchor, Pivot = new(0.5f), Children = [new Chip(count) { Tone = Hues.Sand, Height = 48 }] };
        _faceLine.Add(_face);
        _face.Add(_count);
        _face.Add(_done);
        UIShiny = new() { Height = 84, Children = [_price] };
        _price.Height = 84;
        CanUpgradeAnimation = new(UIShiny, 0.04f);
        CanAffordUpgradeStateChanger = new(new InstantStateSwitcher<SKColor>(TurnPriceTo, [Hues.Off, Hues.Go]));
        AttackedStateChanger = new(new InstantStateSwitcher<bool>(ShowRaided, [false, true]));
        UpgradeSuccessEffect = new PunchScaleEffect(_face, 1.2f);
        UpgradeFailedEffect = new EventTriggerEffect(() => _price.ShakeAngle(6, 0.4f));
        CashEconomyItemView.OnItemUpdate += () => CanAffordUpgrade(_economyItem);
        _card = new(Gaps.XS)
        {
            Radius = Radii.Cell,
            Padding = new(Gaps.XS + 4, Gaps.S, Gaps.XS + 4, Gaps.M),
            Children = [_faceLine, _name, pips, UIShiny, _happy],
        };
        Children = [_card, CashEconomyItemView, ReminderArrow];
    }

    public HelpCityPersonItemConfig Config { get; private set; } = null!;
    public HelpCityCostChain CostChain { get; private set; } = new();

    /// Has no look: it tells the button of every change of the player's cash.
    public RefreshingEconomyItemView CashEconomyItemView { get; } = new();

    public Node2D ReminderArrow { get; } = new PointingHand { Active = false };
    public Pulse CanUpgradeAnimation { get; }
    public ShineEffect UIShiny { get; }
    public ITriggerEffect? UpgradeSuccessEffect { get; init; }
    public ITriggerEffect? UpgradeFailedEffect { get; init; }
    public BoolStateChanger CanAffordUpgradeStateChanger { get; }
    public BoolStateChanger AttackedStateChanger { get; }

    /// Off while its page is not the current one, so that nothing moves unseen.
    public bool Invites
    {
        get;
        set
        {
            field = value;
            CanAffordUpgrade(_economyItem);
        }
    }

    public float Pitch => 1 + 0.05f * (_economyItem?.Amount ?? 0);

    EconomyItemQuantity? NextStep => CostChain.EconomyItems.ElementAtOrDefault(_economyItem?.Amount ?? 0);

    /// Call it after the view has been bound to her balance.
    public void Init(HelpCityPersonItemConfig config, HelpCityCostChain costChain)
    {
        Config = config;
        CostChain = costChain;
        if ((_visuals = config.FindVisuals()) == null)
            return;
        Dress(_face);
        _name.Text = config.Name;
        _count.Init(Economy!, config);
        AttackedStateChanger.SetState(config.IsAttacked);
        SetupProgress(Economy!.GetItem(config)!);
    }

    public void SetupProgress(IEconomyItem item)
    {
        if (_visuals == null)
            return;
        _economyItem = item;
        // With no step left, nothing is too dear.
        if (NextStep == null)
            CanAffordUpgradeStateChanger.SetStateAnimated(true, this);
        _pips.SetForEach(Enumerable.Range(1, Config.MaxAmount), (step, pip) =>
        {
            pip.Tone = _visuals.Accent();
            pip.Set(filled: item.Amount >= step, completed: item.Amount >= Config.MaxAmount);
        });
        _count.TriggerAnimateToActualValue(0.01f);
        CanAffordUpgrade(item);
    }

    /// Shows what the next step costs, and invites her to it if she can pay.
    public void CanAffordUpgrade(IEconomyItem? person)
    {
        CanUpgradeAnimation.Enabled = false;
        UIShiny.Stop();
        if (person == null)
            return;
        _economyItem = person;
        if (Shown && NextStep is { } step)
        {
            var affordable = Economy!.CanRemove(step.GetEconomyItem());
            CanAffordUpgradeStateChanger.SetStateAnimated(affordable, this);
            if (affordable && Invites)
            {
                CanUpgradeAnimation.Enabled = true;
                UIShiny.Play();
            }
        }
        ShowPrice();
    }

    public void SetRepairText(IEconomyItem repairCost)
    {
        _repairCost = repairCost;
        CanAffordUpgrade(_economyItem);
    }

    /// Where she stands right above, she has all that the card would say of her.
    protected override void FitWindow() => _faceLine.Active = _name.Active = _pipsLine.Active = !Canvas.Broad;

    /// Only her portrait, as she is introduced. It is drawn large, since it is shown at twice its size.
    public void InitIntro()
    {
        _card.Active = false;
        _portrait ??= Add(new Avatar { Anchor = Anchor.Center, Size = new(250), Scale = new(0.5f), Free = true });
        Dress(_portrait);
    }

    public void PlayLocalCelebration()
    {
        var voice = _visuals?.CompletionAudioClip;
        _ = new Tween(this, 0, 1, 0, _ => AudioManager.Instance.PlayAudioClip(voice, fadeTime: 0.1f, pitch: 1, volume: 1), delay: 0.3f);
    }

    protected override void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        base.OnItemUpdated(item, itemFactory);
        if (Alive && itemFactory == Config)
            SetupProgress(Config.Create(Amount));
    }

    /// Cash may have come or gone meanwhile.
    protected override void Appeared()
    {
        base.Appeared();
        CanAffordUpgrade(_economyItem);
    }

    protected override void Disappeared()
    {
        base.Disappeared();
        CanUpgradeAnimation.Enabled = false;
        UIShiny.Stop();
    }

    void Dress(Avatar face)
    {
        if (_visuals == null)
            return;
        face.Face = _visuals.PersonImage;
        face.Ring = _visuals.Accent();
        face.Tone = _visuals.Color;
    }

    void TurnPriceTo(SKColor tone)
    {
        _turning?.Stop();
        _turning = this.ColorTo(_stepTone, tone, Invites ? 0.2f : 0, between =>
        {
            _stepTone = between;
            ShowPrice();
        });
    }

    void ShowRaided(bool raided)
    {
        _raided = raided;
        _price.ChangeMeaning();
        ShowPrice();
    }

    void ShowPrice()
    {
        var repair = _raided ? _repairCost : null;
        var happy = repair == null && NextStep == null;
        _done.Active = happy;
        _happy.Active = happy;
        _count.Active = !happy;
        UIShiny.Active = !happy;
        if (repair != null)
            _price.Show(Icons.Repair, repair.Amount.ToString(), Economy!.CanRemove(repair) ? Hues.Alert : Hues.Off);
        else if (NextStep is { } step)
            _price.Show(step.ItemConfig?.GetItemVisualConfig(VisualContexts.Usual)?.Icon ?? Icons.Cash, step.Amount.GetPrettyNumber(formatThousands: true),
                _stepTone);
    }

    /// Bobs over the card.
    sealed class PointingHand : Image
    {
        public PointingHand() : base(Icons.Tap)
        {
            Solid = false;
            DieCut = true;
            Free = true;
            Anchor = Anchor.Top;
            Pivot = new(0.5f);
            Offset = new(0, 60);
            Size = new(130);
            Angle = 180;
        }

        protected override void Update() => Shift = new(0, 14 * MathF.Sin((float)Game.Time * 6));
    }
}
