namespace Wendlow;

partial class Assets
{
    public TutorialAssets Tutorials => field ??= new(_catalogue, this);
}

/// The tutorials and what they speak through.
public sealed partial class TutorialAssets(Catalogue assets, Assets all)
{
    /// A tutorial runs when it stands in this list.
    public Onboardings Onboardings => assets.Get<Onboardings>(it =>
        it.AllOnboardings = [FirstRoll, HelpLocals, ShieldInfo, Multiplier, SpinWheel, FirstTicket, LevelsInfo]);

    public OnboardingTextViewController OnboardingText => assets.Get<OnboardingTextViewController>();

    public OnboardingViewController HelpingIntroduction => assets.Get<OnboardingViewController>(it => it.ViewLoader = ViewLoader.Template(() =>
    {
        var page = all.Home.HomeScreen.AllCitiesUnlocked()
            ? new Explanation(Picture.Shipped("smiling-face-with-smiling-eyes"), Terms.Get("HowToPlay/HelpLastCity"))
            : new(Icons.Ticket, Terms.Get("HowToPlay/Help"));
        return new OnboardingView(Terms.Get("HowToPlay/Title"), page);
    }, destroyAfterUse: true));

    public OnboardingsDevMenuTab DevOnboardingsMenu => assets.Get<OnboardingsDevMenuTab>(it =>
    {
        it.Icon = Icons.Tap;
        it.Onboardings = Onboardings;
    });

    public DevDoor IntroductionDoor => assets.Get<DevDoor>(it => it.To("Tutorial popup", stack => stack.Push(HelpingIntroduction)));

    public DevDoor BubbleDoor => assets.Get<DevDoor>(it => it.To("Tutorial bubble", _ => new Sequence
    {
        ChildSteps =
        [
            new HighlightStep { DisplayArea = new(0, -640, 560, 220) },
            new ShowOnboardingText { Dependency = OnboardingText, I2Term = "HowToPlay/Roll", WaitForInput = true, ShowPressToContinueText = true },
            new HideHighlightStep(),
        ],
    }.Run(Game.RunToken)));
}
