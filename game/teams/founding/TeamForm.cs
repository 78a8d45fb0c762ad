/*
 * Holds the controls for a team's settings, shared by the screens that found and edit one. A
 * controller fills it with Show and ShowCountry and hands it to TeamFormEditor together with the
 * record being edited. The texts stay in their fields until CheckTexts has passed, and the
 * controller then reads them from there. Characters in the name are filtered by the field, while
 * the least length is tested only in CheckTexts.
 */
using System.Text.RegularExpressions;

namespace Wendlow;

/// All that a leader decides about her team, for founding it and for changing it.
public sealed partial class TeamForm : Sides
{
    /// <summary>
    /// The shortest length holds for both texts and is tested after trimming; the other two are the
    /// fields' own limits.
    /// </summary>
    const int ShortestText = 4, LongestName = 20, LongestDescription = 300;

    public TeamForm() : base(Gaps.M, leftShare: 0.58f, mostLeft: 800)
    {
        // ShowCountry reaches this node as the parent of SelectedCountry, so the picture must stay
        // its direct child.
        var flag = new Node2D { Size = new(FlagIconUtils.UsualSize), Scale = new(1.3f), Children = [SelectedCountry] };
        // Kept in a variable because the same two nodes go into Children and into Right.
        Node2D[] texts = [Caption("Teams/Name", NameInputField), Caption("Teams/Description", DescriptionInputField)];
        Children =
        [
            Setting("Teams/Badge", SelectedBadge, SelectBadgeButton),
            .. texts,
            Setting("Teams/Country", flag, CountrySelectionButton),
            Setting("Teams/Type", TeamToggleOpenButtonLeft, TeamOpenText, TeamToggleOpenButtonRight),
            Setting("Teams/RequiredLevel", ReduceLevelButton, RequiredLevelText, IncreaseLevelButton),
        ];
        Right = texts;
        NameInputField.Filter = FilterName;
        ReduceLevelButton.LongPress.DurationThreshold = IncreaseLevelButton.LongPress.DurationThreshold = 0.4f;
    }

    public Image SelectedBadge { get; } = new() { DieCut = true, Solid = false, Size = new(132) };
    public PushButton SelectBadgeButton { get; } = ChangeButton();
    public Field NameInputField { get; } = new(Terms.Get("Teams/NameHint")) { MaxLength = LongestName };
    public Field DescriptionInputField { get; } = new(Terms.Get("Teams/DescriptionHint"), rows: 4) { MaxLength = LongestDescription };
    public Label TeamOpenText { get; } = Value();
    public MarkButton TeamToggleOpenButtonLeft { get; } = new(Mark.Back);
    public MarkButton TeamToggleOpenButtonRight { get; } = new(Mark.On);
    public Label RequiredLevelText { get; } = Value();
    public MarkButton ReduceLevelButton { get; } = new(Mark.Back);
    public MarkButton IncreaseLevelButton { get; } = new(Mark.On);

    /// Lies under the flag, for a country that has none.
    public Image SelectedCountry { get; } = new(Picture.Shipped("globe-showing-europe-africa")) { Solid = false, Anchor = Anchor.Center, Size = new(46) };
    public PushButton CountrySelectionButton { get; } = ChangeButton();

    /// All but the country, and the two texts, which are the player's until she sends them.
    public void Show(WendlowTeamData team)
    {
        SelectedBadge.Picture = WendlowManager.GetTeamAvatarSprite(team.Avatar);
        TeamOpenText.Text = Terms.Get(team.Public ? "Teams/Open" : "Teams/Closed");
        RequiredLevelText.Text = team.MinLevel.GetPrettyNumber();
        // At each end of MinLevels the button that would lead out of the range is disabled.
        ReduceLevelButton.Enabled = team.MinLevel > TeamFormEditor.MinLevels.Least;
        IncreaseLevelButton.Enabled = team.MinLevel < TeamFormEditor.MinLevels.Most;
    }

    /// <summary>
    /// The invariant form turns "FI" into "fi" in any language setting, where Turkish rules would
    /// give a dotless i. A null code is passed on as null.
    /// </summary>
    public void ShowCountry(string? code) => FlagIconUtils.CreateOrUpdateFlagIcon(SelectedCountry.Parent as Node2D, code?.ToLowerInvariant());

    /// Trims both texts, and says at the button which of them is too short.
    public bool CheckTexts(Node2D button)
    {
        // The trimmed texts are written back, so the caller can take them straight from the
        // fields.
        DescriptionInputField.Text = DescriptionInputField.Text.Trim();
        NameInputField.Text = NameInputField.Text.Trim();
        // The name goes first, so when both texts are too short only the name is spoken of. Four
        // characters are enough, while "  abc  " has three after trimming and fails.
        var error = NameInputField.Text.Length < ShortestText ? "Teams/NameError"
            : DescriptionInputField.Text.Length < ShortestText ? "Teams/DescriptionError"
            : null;
        if (error != null)
            button.Explain(Terms.Get(error), rise: -Gaps.XS);
        return error == null;
    }

    static PushButton ChangeButton() => new(Terms.Get("Teams/Change"), Hues.Info) { Size = new(240, Sizes.SmallButton) };

    static Label Value() => new() { Style = Fonts.Label, Align = Align.Center, Width = 250 };

    static Row Setting(string term, params IReadOnlyList<Node> controls) =>
        new(Gaps.M) { MinHeight = Sizes.SmallButton, Children = [new Label { Text = Terms.Get(term), Style = Fonts.Label, Grow = 1 }, .. controls] };

    static Column Caption(string term, Field input) => new(Gaps.XS) { Children = [new Label { Text = Terms.Get(term), Style = Fonts.Label }, input] };

    /// <summary>
    /// Matches a single character outside the list. Ё and ё are named by themselves because they
    /// lie outside the range from А to я.
    /// </summary>
    [GeneratedRegex(@"[^A-Za-z0-9ÅÄÖåäöА-яЁё_\-:.\(\) ]")]
    private static partial Regex Forbidden();

    [GeneratedRegex(" {2,}")]
    private static partial Regex Spaces();

    /// What a name may not hold is dropped as she types, "ü" and "ß" among it.
    string FilterName(string typed)
    {
        var allowed = Forbidden().Replace(typed, "");
        // Only a dropped character brings the hint, and only while the field has focus; joining
        // spaces is done silently.
        if (allowed.Length < typed.Length && NameInputField.HasFocus)
            NameInputField.Explain(Terms.Get("Teams/NameLetters"), scale: 1);
        // Comes after the dropping, which can bring spaces together: "a & b" becomes "a", two
        // spaces and "b", and then "a b". A single space at either end stays until CheckTexts
        // trims it.
        return Spaces().Replace(allowed, " ");
    }
}
