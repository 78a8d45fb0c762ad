/*
 * Builds the scene, the overlay and the list of tutorial steps, then acts as the screen that the
 * tutorial guides. Begin prepares Onboardings with the stored progress and pushes this controller
 * onto the stack in Screens. Push triggers the tutorial and then offers the two buttons again and
 * again. The Roll button fires Rolled, which the tutorial's trigger step waits for, so the two
 * sides move each other on.
 */
namespace Tests.UiFlow;

/// One run of a tiny game with a tutorial: a roll button, another button, and a shop that the tutorial hides for a while.
sealed class SampleTutorial : ViewController
{
    public SampleTutorial(OnboardingData stored)
    {
        Scene.Current.Add(new Node2D { Children = [Roll, Other, Shop] });
        Scene.Kept.Add(Overlay);
        Tutorial.SkipHandle = Skip;
        // Undoes whatever the steps may have left behind, at whichever of them the skip comes.
        Tutorial.StepsOnSkip = [new HideHighlightStep(), new HideOnboardingText(Bubble), ShowShop(true)];
        // Tests count on this order: they replace steps by index, and the save at index 2 stores
        // "First:3", the step to go on with.
        Tutorial.ChildSteps =
        [
            ShowShop(false),
            new FlowPathStepSequenceStep(new("Roll", Interactive: true)) { Dependency = Screens },
            new SaveSequenceStep(),
            new TriggerSequenceStep { Dependency = Rolled },
            ShowShop(true),
            new HighlightStep { TargetViewLoader = new FindInSceneWithTagViewLoader("Shop") },
            new DelaySequenceStep(0.5f),
            new ShowOnboardingText { Dependency = Bubble, I2Term = "HowToPlay/Help", WaitForInput = true, ShowPressToContinueText = true },
            new HideHighlightStep(),
        ];
        Onboardings.AllOnboardings = [Tutorial];
        Stored = stored;
    }

    public PushButton Roll { get; } = new("Roll") { Anchor = Anchor.Bottom, Width = 500, Offset = new(0, 200) };
    public PushButton Other { get; } = new("Other") { Anchor = Anchor.Center, Width = 500 };
    public Hideable Shop { get; } = new() { Anchor = Anchor.TopLeft, Size = new(200), Tag = "Shop" };
    public OnboardingOverlay Overlay { get; } = new();
    public OnboardingTextViewController Bubble { get; } = new();
    public OnboardingScriptableObject Tutorial { get; } = new() { Name = "First" };
    public Onboardings Onboardings { get; } = new();
    public SequenceTriggerHandle Rolled { get; } = new();
    public SequenceSkipHandle Skip { get; } = new();
    /// <summary>
    /// The flow path step and Begin share this stack, so a step forced by the tutorial shows up in
    /// the path that Push reads.
    /// </summary>
    public FlowStackHandle Screens { get; } = new() { FlowStack = new(Game.RunToken) };
    public OnboardingData Stored { get; }
    public List<string> Pressed { get; } = [];

    public bool IsClear => !Overlay.Cover.Hole.Active && !Overlay.Text.Active && Shop.Active;

    public void Begin()
    {
        // Must come before the push, because Push calls Trigger at once.
        Onboardings.Init(Stored, null);
        Screens.FlowStack!.Push(this).Forget();
    }

    public override async Task Push(FlowStack stack, CancellationToken token)
    {
        // Returns while the tutorial is still waiting for the roll, or the loop below would never
        // offer the button it waits for.
        await Onboardings.Trigger(token);
        while (!token.IsCancellationRequested)
        {
            // Made anew on each pass, so the buttons follow the flow path as it stands now and
            // Other works again once Roll is no longer forced.
            using var actions = new ForceableFlowActions(stack.FlowPath, token);
            actions.Add(new OnboardingFlowAction("Roll", Roll.OnClickAsync, () =>
            {
                Pressed.Add("Roll");
                return Rolled.Trigger(token);
            }).AddOnboarding(Roll, Overlay.Arrow, ArrowDirection.Down, new(0.5f, 0.7f)));
            actions.Add("Other", Other.OnClickAsync, () => Pressed.Add("Other"));
            await actions.OnInvokeAsync();
        }
    }

    static ToggleUIVisibilitySequenceStep ShowShop(bool visible) => new(new FindInSceneWithTagViewLoader("Shop"), visible);

    public sealed class Hideable : Node2D, IOnboardingHideable
    {
        public void SetVisibleState(bool visible) => Active = visible;
    }
}
