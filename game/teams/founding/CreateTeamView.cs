namespace Wendlow;

/// The form for a new team.
public sealed class CreateTeamView : View
{
    public CreateTeamView()
    {
        Active = false;
        var card = new Card(Gaps.L) { Padding = Gaps.L, Children = [Form, CreateTeamButton] };
        Children = [new ScrollView { Content = new Column { Padding = new(Gaps.M, Gaps.XS, Gaps.M, Gaps.L), Children = [card] } }];
    }

    public TeamForm Form { get; } = new();

    /// It may lie where she has just left another team.
    public PushButton CreateTeamButton { get; } = new(Terms.Get("Teams/CreateTeam")) { Rests = true };
}
