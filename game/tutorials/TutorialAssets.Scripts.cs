using System.Runtime.CompilerServices;
using static Wendlow.OnboardingPhaseSteps;

namespace Wendlow;

/// What the tutorials say and do. After a restart each goes on from its last save, so what follows a save waits for its moment before it shows anything.
partial class TutorialAssets
{
    // Places of the bubble, clear of what is pointed at.
    static readonly Rect Middle = new(0, -170, 900, 240), Low = new(0, -420, 900, 240), High = new(0, 380, 900, 260);

    /// Three questions and a shield: so a newcomer sees at once what the game is about.
    public static IReadOnlyList<int> FirstDiceRolls => [4, 2, 5, 5];

    /// Three rounds pay for some help even when all her answers are wrong.
    public OnboardingScriptableObject FirstRoll => Tutorial(it =>
    {
        it.SkipHandle = AlreadyTravelledSkipHandle;
        it.ChildSteps =
        [
            new FireworkOnboardingStep(),
            new QueueMultipleDiceRollsSequenceStep { Dependency = all.Board.Controller, DiceRolls = FirstDiceRolls },
            .. LeadToRoll("Tutorial/FirstRoll"),
            .. LeadToRoll("Tutorial/SecondRoll"),
            .. LeadToRoll("Tutorial/ThirdRoll"),
        ];
    });

    public OnboardingScriptableObject HelpLocals => Tutorial(it =>
    {
        var locals = all.Cities.LocalsTab;
        it.SkipHandle = HelpCitySkipHandle;
        it.StepsOnSkip = [Report(ShowHelpLocalTab)];
        it.ChildSteps =
        [
            WaitFor(CanHelpLocalTriggerHandle),
            .. Lead("Tutorial/HelpLocals", Low, ActionNames.SelectTab, $"{HomeView.LocalsPage}"),
            WaitFor(HelpCityViewShownTriggerHandle),
            Report(ShowHelpLocalTab),
            .. Lead("Tutorial/FirstLocal", High, ActionNames.HelpLocal, "0"),
            Report(HelpLocal),
            new TriggerAnotherSequenceStep { Dependency = FirstHelpTrigger },
            new SaveSequenceStep(),

            // She sees her cash at work before she is told what it leads to.
            WaitFor(HelpCityViewShownTriggerHandle),
            new HighlightStep { TargetViewLoader = new NodeViewLoader(() => Scene.First<HelpCityTabView>()?.HelpCityItemPreviewPool.GetItemViews()[^1]) },
            new DelaySequenceStep(2.6f),
            new AnimateProgressBarSequenceStep { Dependency = locals, AnimEnabled = true },
            .. Explain("Tutorial/Ticket", High, () => Scene.First<TicketCard>()?.Middle),
            new AnimateProgressBarSequenceStep { Dependency = locals, AnimEnabled = false },
            .. Explain("Tutorial/MoreCash", High, BoardTab),
            new ClickThroughStep(BoardTab, () => all.Home.HomeScreen.LeadTo(all.Home.BoardTab)),
        ];
    });

    /// She sets out with a shield, but hears of it when she finds one: with the throw after her first help.
    public OnboardingScriptableObject ShieldInfo => Tutorial(it => it.ChildSteps =
    [
        WaitFor(FirstHelpTrigger),
        new SaveSequenceStep(),
        WaitFor(DiceRollDoneTriggerHandle),
        new SaveSequenceStep(),
        WaitFor(ShieldCollectedTriggerHandle),
        .. Explain("Tutorial/ShieldInfo", High, () => all.Home.CurrencyHUD.CounterOf(all.Items.ShieldItemConfig)),
    ]);

    public OnboardingScriptableObject Multiplier => Tutorial(it => it.ChildSteps =
    [
        WaitFor(all.Progression.AfterMultiplierUnlockedOnboarding),
        new SaveSequenceStep(),
        WaitFor(MultiplierAnimationTrigger),
        .. Lead("Tutorial/Multiplier", Middle, ActionNames.Multiplier),
    ]);

    /// The home screen answers the last step with a free spin. The tutorial is over by then, so that no restart brings a second one.
    public OnboardingScriptableObject SpinWheel => Tutorial(it => it.ChildSteps =
    [
        WaitFor(all.Progression.SpinWheelUnlockedOnboarding),
        new SaveSequenceStep(),
        WaitFor(SpinWheelTriggerPreSpin),
        new FocusCameraOnTileSequenceStep { Dependency = all.Board.Controller, ItemType = BoardGameTileType.Go },
        .. Explain("Tutorial/SpinWheel", High, StartTile, around: new(150, 130)),
        new RemoveCameraLock { Dependency = all.Board.Controller },
        WaitFor(SpinWheelTriggerSpinTheWheel),
    ]);

    /// The ticket flies to the button of the map, so she sees first which one that is.
    public OnboardingScriptableObject FirstTicket => Tutorial(it => it.ChildSteps =
    [
        WaitFor(TicketTriggerHandle),
        new ShowWorldmapButtonOnboardingStep(),
        new MoveBackWorldmapButtonOnboardingStep(),
    ]);

    /// When she first looks at the levels. Only this step is shown, so there is nothing to go on from after a restart.
    public OnboardingScriptableObject LevelsInfo => Tutorial(it => it.ChildSteps =
        [WaitFor(all.Progression.LevelsScreen.ViewShownHandle), Report(ShowExperienceView), all.Progression.HighlightUnlock]);

    /// What a level brings, and what wakes its tutorial.
    internal (IItemFactory Unlock, SequenceTriggerHandle Lesson)[] UnlockLessons =>
    [
        (all.Items.SpinWheelUnlock, all.Progression.SpinWheelUnlockedOnboarding),
        (all.Items.DiceMultiplierUnlock, all.Progression.AfterMultiplierUnlockedOnboarding),
    ];

    /// They show nothing, and store nothing: the statistics hear of each phase once from a machine. Who needed no lesson counts too.
    internal IReadOnlyList<ResumableSequence> Reports =>
    [
        new()
        {
            ChildSteps =
            [
                WaitFor(HelpedLocalTriggerHandle), Report(HelpLocal), Report(HelpSecondLocal),
                WaitFor(all.Board.ArrivedInBoardTrigger), Report(SwitchBackToBoard),
            ],
        },
        // Only one can wait for the levels to be shown. That is their tutorial, until she has had it.
        new() { ChildSteps = LevelsInfo.Completed() ? [WaitFor(all.Progression.LevelsScreen.ViewShownHandle), Report(ShowExperienceView)] : [] },
        new() { ChildSteps = [WaitFor(all.Progression.LevelsScreen.ViewClosedHandle), Report(CloseExperienceView)] },
    ];

    static TriggerSequenceStep WaitFor(SequenceTriggerHandle moment) => new() { Dependency = moment };

    OnboardingPhaseSequenceStep Report(OnboardingPhaseSteps phase) => new() { Dependency = all.Analytics.Tracking, Phase = phase };

    TabBarItem BoardTab() => all.Home.HomeScreen.GetView().TabBar.GetTabButton(HomeView.BoardPage);

    Node? StartTile() => all.Board.Controller.BoardGame.TilePool.GetItemViews().FirstOrDefault(tile => tile.GetItem()?.Is(BoardGameTileType.Go) == true);

    /// Progress is stored under the name of the property.
    OnboardingScriptableObject Tutorial(Action<OnboardingScriptableObject> write, [CallerMemberName] string name = "") =>
        assets.Get<OnboardingScriptableObject>(it =>
        {
            it.Name = name;
            write(it);
        }, name);

    ISequenceStep[] LeadToRoll(string term) =>
        [new SaveSequenceStep(), WaitFor(all.Board.ArrivedInBoardTrigger), .. Lead(term, High, ActionNames.RollDice)];

    /// The pointer stands on one button, and the bubble stays until she has pressed it.
    ISequenceStep[] Lead(string term, Rect place, string action, string? payload = null) =>
    [
        new ShowOnboardingText { Dependency = OnboardingText, I2Term = term, TextContainerSize = place },
        new FlowPathStepSequenceStep(new(action, Interactive: true, payload)) { Dependency = all.Startup.Screens },
        new HideOnboardingText(OnboardingText),
    ];

    /// One thing stays bright until she clicks anywhere. A thing on the board needs the size of its hole.
    ISequenceStep[] Explain(string term, Rect place, Func<Node?> thing, Vector2 around = default) =>
    [
        new HighlightStep { TargetViewLoader = new NodeViewLoader(thing), DisplayArea = new(0, 0, around.X, around.Y) },
        new ShowOnboardingText { Dependency = OnboardingText, I2Term = term, TextContainerSize = place, WaitForInput = true, ShowPressToContinueText = true },
        new HideHighlightStep(),
    ];

    /// The click that ended the bubble was meant for the bright button, if it hit that.
    sealed class ClickThroughStep(Func<Button> button, Action follow) : SequenceStep
    {
        public override Task Run(CancellationToken token)
        {
            if (button().Contains(Canvas.FromScreen(Pointer.Position)))
                follow();
            return Task.CompletedTask;
        }
    }
}
