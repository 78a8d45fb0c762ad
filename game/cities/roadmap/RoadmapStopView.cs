/*
 * Builds one stop of the city road: a picture under a shade and a padlock, and beside it the name,
 * the XP requirement and two buttons. The constructor makes the nodes once and leaves them in
 * inherited members. From then on UnlockStateChanger switches what shows.
 */
namespace Wendlow;

/// A city on the road of the journey, behind a padlock until the player may go there.
public sealed class RoadmapStopView : CityRoadmapItemView
{
    public const float CardHeight = 356;

    public RoadmapStopView()
    {
        var name = new Label { Style = Fonts.Title, Wrap = true };
        var shade = new RoundedImage { Color = Hues.Night };
        var padlock = new PadlockView { Anchor = Anchor.Center };
        NameTexts = [name];
        XpRequirementText = new() { Style = Fonts.Number.In(Hues.Quiet) };
        VisitButton1.Text = Terms.Get("Roadmap/Visit");
        VisitButton1.Tone = Hues.Info;
        VisitButton2.Text = Terms.Get("Roadmap/Travel");
        VisitButton2.Spends = true;
        var requirement = new Row(Gaps.XS) { Children = [new Image(Icons.EventScore) { Solid = false, Size = new(Sizes.InlineIcon) }, XpRequirementText] };
        var picture = new RoundedImage { Size = new(440, 300), Children = [BackgroundImageTransform, shade, padlock] };
        var words = new Column(Gaps.S) { Grow = 1, Children = [name, requirement, VisitButton1, VisitButton2] };
        Add(new Card { Children = [new Row(Gaps.L) { Children = [picture, words] }] });
        // Values in the same position belong to one state. First: shade at 0.6, padlock shut,
        // requirement shown. Second: VisitButton1 alone. Third: the padlock stays to play its
        // opening, with no button yet. Fourth: VisitButton2.
        UnlockStateChanger = new(
            new SetCanvasGroupAlphaStateSwitcher(shade, 0.6f, 0, 0, 0),
            new SetEnabledStateSwitcher(padlock, true, false, true, false),
            new TriggerEffectStateSwitcher(new EventTriggerEffect(padlock.Shut), true, false, false, false),
            new TriggerEffectStateSwitcher(new EventTriggerEffect(padlock.PlayOpenAnimation), false, false, true, false),
            new SetEnabledStateSwitcher(requirement, true, false, false, false),
            new SetEnabledStateSwitcher(VisitButton1, false, true, false, false),
            new SetEnabledStateSwitcher(VisitButton2, false, false, false, true));
    }
}
