/*
 * Builds the three blocks once in the constructor and fills them later in Init. Place 0 of the
 * list goes to the gold step, so the caller has to pass the teams sorted, the best first. Init can
 * be called again, because it sets name, picture and visibility of each step anew.
 */
namespace Wendlow;

/// The three best teams on their steps, the winner in the middle.
public sealed class TopThreePodium : Row
{
    readonly Step[] _steps = [new(1, 170, Hues.Gold), new(2, 130, Hues.Common), new(3, 100, Hues.Play.Deep(0.9f))];

    public TopThreePodium() : base(Gaps.S)
    {
        Align = Align.End;
        Justify = Align.Center;
        // The steps are stored by place but stand as second, first, third. Init therefore has to
        // go by `_steps` and not by the children.
        Children = [_steps[1], _steps[0], _steps[2]];
    }

    /// A step without a team stays empty.
    public async Task Init(IReadOnlyList<WendlowEventTeamUserData> topThree)
    {
        foreach (var (place, step) in _steps.Index())
        {
            var team = topThree.ElementAtOrDefault(place);
            step.TeamName.Text = team?.Name ?? "";
            // The pictures are awaited one after the other, so a slow one also holds back the
            // names of the steps after it.
            step.Badge.Picture = team == null ? null : await WendlowManager.TeamsManager.GetTeamAvatarSprite(team.Avatar);
            step.Badge.Active = team != null;
        }
    }

    sealed class Step : Column
    {
        public Step(int place, float height, SKColor tone) : base(Gaps.XS)
        {
            var number = new Label { Text = $"{place}", Style = Fonts.Title.On(tone), Align = Align.Center, Grow = 1 };
            Width = 280;
            Children = [Badge, TeamName, new Card { Tone = tone, Radius = Radii.Cell, Height = height, Padding = Gaps.XS, Children = [number] }];
        }

        public Image Badge { get; } = new() { Height = 130, Fit = Fit.Inside, DieCut = true, Solid = false };
        public Label TeamName { get; } = new() { Style = Fonts.Body, Align = Align.Center };
    }
}
