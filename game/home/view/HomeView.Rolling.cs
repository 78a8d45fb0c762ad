namespace Wendlow;

/// The roll button and what stands round it. All of it leaves with the board's page.
partial class HomeView
{
    const float RollHeight = 156, RollBottom = Sizes.TabBar + 96, Beside = Sizes.ButtonWidth / 2 + Gaps.M + Sizes.Tool / 2;

    readonly EconomyAssets _items;
    readonly Node2D _controls = new() { Active = false }, _rollArea = new(), _wayToBoard = new BottomBar();
    readonly Node2D _multiplierAmounts = new() { Anchor = Anchor.Bottom, Offset = new(0, RollBottom + RollHeight + 60), Size = new(800, 240) };
    readonly DiceRefillView _diceRollItemView = new() { Anchor = Anchor.Bottom, Offset = new(0, RollBottom - 54) };
    bool _spinWheelWaits;

    public PushButton RollDiceButton { get; } = new(Terms.Get("Roll"), Hues.Play)
    {
        Anchor = Anchor.Fill,
        Height = RollHeight,
        // Also while it is grey, since an early press counts.
        Shortcuts = [Key.Space, Key.Enter],
    };

    /// What a tutorial's pointer leaves bright.
    public Node2D RollDiceHighlightTransform { get; } =
        new() { Anchor = Anchor.Bottom, Offset = new(0, RollBottom), Size = new(Sizes.ButtonWidth, RollHeight) };

    public Image RollButtonImage { get; } = new(Icons.Dice) { DieCut = true, Solid = false, Anchor = Anchor.Left, Offset = new(Gaps.M, 8), Size = new(92) };

    /// Takes the roll button's place while the rounds go on by themselves.
    public PushButton AutoRollCancelButton { get; } = new(Terms.Get("Home/StopRolling"), Hues.Info)
    {
        Anchor = Anchor.Fill,
        Height = RollHeight,
        Shortcuts = [Key.Space, Key.Enter],
        Active = false,
    };

    public ToolButton PassButton { get; } = new(Icons.GoldPass, Hues.Info) { Anchor = Anchor.Bottom, Offset = new(-Beside, RollBottom + 16), Active = false };

    public RollButtonView RollButtonView => field ??= PassButton.Add(new RollButtonView(PassButton, _items));

    public MultiplierItemView MultiplierItemView { get; } = new() { Anchor = Anchor.Bottom, Offset = new(Beside, RollBottom + 16) };
    public UnlockableView MultiplierUnlockableView { get; }

    public PushButton SDTravelBackButton { get; } = new(Terms.Get("Home/TravelBack"), Hues.Info)
    {
        Anchor = Anchor.Bottom,
        Offset = new(0, Gaps.L),
        Size = new(Sizes.ButtonWidth, Sizes.SmallButton),
        Active = false,
    };

    public PushButton BackToBoardButton { get; } =
        new(Terms.Get("Home/BackToBoard"), Hues.Info) { Anchor = Anchor.Center, Size = new(Sizes.ButtonWidth, Sizes.SmallButton) };

    public StateChanger<CurrentTabPosition> RollButtonVisibilityStateSwitcher { get; }
    public SpinWheelItem? SpinWheelItem => FindSpinWheel?.Invoke();

    /// Asked each time, since the screen is there before the board.
    public Func<SpinWheelItem?>? FindSpinWheel { get; set; }

    public UpgradeItemConfig SpinWheelUpgradeConfig => _items.SpinWheelUnlock;
    public UpgradeItemConfig AutoRollUpgradeConfig => _items.AutoRollUnlock;
    public UpgradeItemConfig MultiplierUpgradeConfig => _items.DiceMultiplierUnlock;

    public bool SpinWheelUnlocked => Owns(SpinWheelUpgradeConfig);
    public bool AutoRollUnlocked => Owns(AutoRollUpgradeConfig);
    public bool MultiplierUnlocked => Owns(MultiplierUpgradeConfig);
    public string AutoRollText { get => RollDiceButton.Note; private set => RollDiceButton.Note = value; }

    public void Init(Economy economy) => _diceRollItemView.Init(economy, _items.Dice);

    /// The buttons are grey while they are deaf. That for rolling stays enabled, since a finger that rests on it may be asking for more rounds.
    public void ShowRolling()
    {
        RollDiceButton.Tone = Hues.Off;
        MultiplierItemView.Button.Enabled = false;
    }

    /// The first time the buttons and the tab bar come only now, when all that the start had to say has been said.
    public void ShowReadyToRoll()
    {
        RollDiceButton.Tone = Hues.Play;
        MultiplierItemView.Button.Enabled = true;
        if (_controls.Active)
            return;
        _controls.Active = true;
        TabBar.Show().Forget();
        RollDiceHighlightTransform.Scale = new(0.6f);
        RollDiceHighlightTransform.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    public void RefreshUI()
    {
        AutoRollText = AutoRollUnlocked ? Terms.Get("Home/AutoRollHint") : "";
        RollButtonImage.Active = !AutoRollCancelButton.Active;
        SpinWheelItem?.Active = SpinWheelUnlocked && !_spinWheelWaits;
        SDTravelBackButton.Active = _wayToBoard.Active = InStarDestination;
    }

    public void StartAutoRoll()
    {
        AutoRollCancelButton.Active = true;
        RefreshUI();
    }

    public void StopAutoRoll()
    {
        AutoRollCancelButton.Active = false;
        RollButtonImage.Active = true;
    }

    public void ShakeRollButton() => RollDiceHighlightTransform.ShakeAngle(3, 0.4f);

    public void SpawnAnimatedObject(int amount, bool isMax) => _multiplierAmounts.Add(new MultiplierAmountObjectView()).Init(amount, isMax);

    public void ForceHideMultiplier() => MultiplierUnlockableView.TempHide();

    public void ShowMultiplierAnimation() => MultiplierUnlockableView.TempShow();

    public void ForceHideSpinWheel()
    {
        _spinWheelWaits = true;
        SpinWheelItem?.Active = false;
    }

    public void ShowSpinWheelAnimation()
    {
        _spinWheelWaits = false;
        SpinWheelItem?.Active = true;
        SpinWheelItem?.PlayRevealAnim();
    }

    /// Whatever was hidden for a tutorial comes back, if it is the player's.
    public void ShowUnlocked()
    {
        _spinWheelWaits = false;
        MultiplierUnlockableView.Restore();
        RefreshUI();
    }

    static bool Owns(UpgradeItemConfig upgrade) => EconomyManager.Current?.AmountOf(upgrade) > 0;

    void BuildRollArea()
    {
        RollDiceButton.Add(RollButtonImage);
        RollDiceHighlightTransform.Add(RollDiceButton);
        RollDiceHighlightTransform.Add(AutoRollCancelButton);
        Node[] parts = [_diceRollItemView, RollDiceHighlightTransform, PassButton, MultiplierItemView, SDTravelBackButton, _multiplierAmounts];
        foreach (var part in parts)
            _rollArea.Add(part);
        _controls.Add(_rollArea);
        _wayToBoard.Add(BackToBoardButton);
        _controls.Add(_wayToBoard);
        _controls.Add(MultiplierUnlockableView);
    }
}
