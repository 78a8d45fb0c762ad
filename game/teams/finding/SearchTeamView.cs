/*
 * Puts the search card above the list of teams and gives the controller its controls. The
 * emptiness node is built here and handed to the list, which shows it when a search finds nothing.
 */
namespace Wendlow;

/// A field for a team's name, and the teams that have it in theirs.
public sealed class SearchTeamView : View
{
    readonly Emptiness _nothing =
        new(Picture.Shipped("magnifying-glass-tilted-left"), Terms.Get("Teams/NoResults"), Terms.Get("Teams/NoResultsHint"), Terms.Get("Teams/ShowSuggested"));

    public SearchTeamView()
    {
        Active = false;
        List = new(_nothing) { Grow = 1 };
        // Submitting the text presses the button, so the one action registered for the button
        // serves both ways.
        SearchInputField.Submitted += _ => SearchButton.Press();
        var search = new Card { Children = [new Row(Gaps.S) { Children = [SearchInputField, SearchButton] }] };
        Children = [new Column(Gaps.S) { Children = [new Column { Padding = new(Gaps.M, Gaps.XS, Gaps.M, 0), Children = [search] }, List] }];
    }

    public Field SearchInputField { get; } = new(Terms.Get("Teams/SearchHint")) { Grow = 1, MaxLength = 40 };
    public PushButton SearchButton { get; } = new(Terms.Get("Teams/Find"), Hues.Info) { Size = new(220, Sizes.SmallButton) };
    /// <summary>
    /// It lies inside List.NoResults, so it is on show only while that is active.
    /// </summary>
    public Button ShowSuggestedTeamsButton => _nothing.Action;
    public TeamList List { get; }
    public Node2D NoResultsContainer => List.NoResults;
    public ItemViewPool<TeamListItemView> TeamItemViewPool => List.Pool;
}
