/*
 * Holds the nodes of two different welcomes and the motions of the first one; the view controller
 * decides which is seen. FirstTextParent carries the lines and icons that DoFirstWelcome brings on
 * in turn and FadeFirstObjects takes away. TextParent carries the city's name and three groups,
 * whose containers the item pools fill and whose items the controller moves. Both sets exist from
 * the start, so the controller has to switch one parent off.
 */
namespace Wendlow;

/// The welcome to a city: who lives there, what stands there and what there is to do. The very first one says what the game is about.
public sealed class LocalsIntroductionView : AnimationView
{
    readonly AnimatedTMPTextArc _firstWelcome = Line("WorldMap/Welcome", 84, 640);
    /// <summary>
    /// The three promises stand at the heights of their icons below: 200, 0 and -200. A change to
    /// one needs the same change to the other.
    /// </summary>
    readonly AnimatedTMPTextArc _firstKnowledge = Promise("Arrival/Knowledge", 200);
    readonly AnimatedTMPTextArc _firstMoney = Promise("Arrival/Money", 0);
    readonly AnimatedTMPTextArc _firstLandmark = Promise("Arrival/Landmarks", -200);
    readonly AnimatedTMPTextArc _firstReadySet = Line("Arrival/ReadySet", 90, -440);
    readonly AnimatedTMPTextArc _firstGo = Line("Arrival/Go", 170, -610, Hues.Info.Pale(0.4f));
    readonly AnimatedTMPTextArc _firstCity = Line("", 180, 470, Hues.Gold);
    readonly IntroCharacter _knowledgeIcon = new(Icons.Knowledge, -390, 200);
    readonly IntroCharacter _moneyIcon = new(Icons.Cash, -390, 0);
    readonly IntroCharacter _landmarkIcon = new(Picture.Shipped("classical-building"), -390, -200);

    public LocalsIntroductionView(ItemVisualsHandle iconVisuals, ItemVisualsHandle backgroundVisuals, MoveTargetHandle passport)
    {
        Solid = true;
        PassportMoveTarget = new(passport);
        // Titles and skeletons are property initialisers and so exist before this body runs. The
        // groups must be made before the pools, which put their items into the groups' containers.
        // The last argument sets the piles side by side at -280, 0 and 280.
        Locals = new(NewLocalsText, LocalsSkeleton, -280);
        Landmarks = new(NewLandmarksText, LandmarkSkeleton, 0);
        // Jobs are built larger and scaled less, so that the kinds match: 170 * 1.5 = 255 beside
        // 125 * 2 = 250 and 130 * 2 = 260, all within a cell of 300. In the pile 170 * 0.75 =
        // 127.5 stands beside 125 and 130.
        Jobs = new(NewJobsText, JobsSkeleton, 280) { AppearScale = 1.5f, SettleScale = 0.75f };
        LocalsViewPool = new(Locals.Container, () => new() { Size = new(125) });
        LandmarkViewPool = new(Landmarks.Container, () => new(iconVisuals, backgroundVisuals) { Size = new(130) });
        CityJobsViewPool = new(Jobs.Container, () => new(backgroundVisuals) { Size = new(170) });
        FirstTextParent = new() { Children = [.. FirstTexts, _knowledgeIcon, _moneyIcon, _landmarkIcon] };
        TextParent = new() { Children = [WelcomeToText, CityNameArcText, Locals, Landmarks, Jobs] };
        Children = [BackgroundCanvasGroup, FirstTextParent, TextParent];
    }

    public Node2D BackgroundCanvasGroup { get; } = new Cover { Alpha = 0 };
    public Node2D FirstTextParent { get; }
    public Node2D TextParent { get; }
    public AnimatedTMPTextArc WelcomeToText { get; } = Line("WorldMap/Welcome", 84, 240);
    public AnimatedTMPTextArc CityNameArcText { get; } = Line("", 190, 60, Hues.Gold);

    /// <summary>
    /// The three titles share one place, as do the three skeletons. That works because the groups
    /// are presented one at a time, each hiding its title and skeleton before the next begins.
    /// </summary>
    public AnimatedTMPTextArc NewLocalsText { get; } = Line("Arrival/NewLocals", 96, 400);
    public AnimatedTMPTextArc NewLandmarksText { get; } = Line("Arrival/NewLandmarks", 96, 400);
    public AnimatedTMPTextArc NewJobsText { get; } = Line("Arrival/NewJobs", 96, 400);
    public IntroCharacter LocalsSkeleton { get; } = new(Picture.Shipped("houses"), 0, 590);
    public IntroCharacter LandmarkSkeleton { get; } = new(Picture.Shipped("classical-building"), 0, 590);
    public IntroCharacter JobsSkeleton { get; } = new(Picture.Shipped("briefcase"), 0, 590);

    public IntroGroup Locals { get; }
    public IntroGroup Landmarks { get; }
    public IntroGroup Jobs { get; }
    /// <summary>
    /// This order is also the order in which the groups are presented.
    /// </summary>
    public IReadOnlyList<IntroGroup> Groups => [Locals, Landmarks, Jobs];

    public ItemViewPool<HelpCityBuyButtonItemView> LocalsViewPool { get; }
    public ItemViewPool<PassportLandmarkItemView> LandmarkViewPool { get; }
    public ItemViewPool<PassportCityJobItemView> CityJobsViewPool { get; }
    public HandleMoveTarget PassportMoveTarget { get; }

    /// <summary>
    /// Writes to both welcomes, so the caller need not know which is shown.
    /// </summary>
    public string CityNameText
    {
        set
        {
            CityNameArcText.Text = value;
            _firstCity.Text = value;
        }
    }

    /// <summary>
    /// A line missing here would neither be added to FirstTextParent nor leave with the others in
    /// FadeFirstObjects.
    /// </summary>
    AnimatedTMPTextArc[] FirstTexts => [_firstWelcome, _firstCity, _firstKnowledge, _firstMoney, _firstLandmark, _firstReadySet, _firstGo];

    public static void PrepareAnimation(IntroCharacter skeleton, string animation) => skeleton.Prepare(animation);

    public static void Play(IntroCharacter skeleton) => skeleton.Play();

    /// <summary>
    /// Starts the fade and does not wait for it. For a skeleton, Prepare sets the opacity back to
    /// 1.
    /// </summary>
    public static void FadeImage(Node2D group, float time) => group.FadeTo(0, time);

    /// <summary>
    /// The pauses alone set the length: 0.2 + 4 * 0.7 + 2 = 5 seconds. A pause counts from the
    /// start of its line, so the city's name begins 0.2 seconds into a welcome that takes a whole
    /// second.
    /// </summary>
    public async Task DoFirstWelcome()
    {
        await Say(_firstWelcome, 1, 0.2f);
        await Say(_firstCity, 0.7f, 0.7f);
        await Say(_firstKnowledge, 0.5f, 0.7f, _knowledgeIcon);
        await Say(_firstMoney, 0.5f, 0.7f, _moneyIcon);
        await Say(_firstLandmark, 0.5f, 0.7f, _landmarkIcon);
        // Not awaited, so this line and the next one come on together.
        _firstReadySet.Animate(0.5f);
        await Say(_firstGo, 0.5f, 2);
    }

    /// The letters leave one after the other, and all fade meanwhile: none is left when the city behind them comes into view.
    public void FadeFirstObjects(float time)
    {
        foreach (var text in FirstTexts)
            text.AnimateHide(time);
        FadeImage(FirstTextParent, time);
    }

    /// <summary>
    /// An empty term skips the lookup; such a line gets its text later through CityNameText.
    /// </summary>
    static AnimatedTMPTextArc Line(string term, float size, float y, SKColor? color = null) => new()
    {
        Text = term == "" ? "" : Terms.Get(term),
        Style = Fonts.Title.At(size).In(color ?? SKColors.White, Hues.Ink),
        Anchor = Anchor.Center,
        Offset = new(0, y),
        Width = 1020,
        AppearStyle = AnimatedTMPTextArcAppearStyle.LeftToRight,
    };

    /// <summary>
    /// Makes room for an icon: 780 wide around 90, the text begins at 90 - 390 = -300, while an
    /// icon 150 wide at -390 ends at -315.
    /// </summary>
    static AnimatedTMPTextArc Promise(string term, float y)
    {
        var line = Line(term, 70, y);
        line.Offset = new(90, y);
        line.Width = 780;
        return line;
    }

    /// <summary>
    /// The task covers the pause only, not the motion of the letters.
    /// </summary>
    static Task Say(AnimatedTMPTextArc line, float seconds, float pause, IntroCharacter? icon = null)
    {
        line.Animate(seconds);
        // Play runs whatever was prepared last, so Prepare has to come first; it also puts the
        // icon back at the start of its motion.
        icon?.Prepare(IntroCharacter.Appear);
        icon?.Play();
        return Game.Seconds(pause, Game.RunToken);
    }
}
