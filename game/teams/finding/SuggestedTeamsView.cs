namespace Wendlow;

/// Open teams with room for one more. Some may ask for more points than the player has.
public sealed class SuggestedTeamsView : View
{
    public SuggestedTeamsView()
    {
        Active = false;
        Children = [List];
    }

    public TeamList List { get; } = new(new(Icons.Team, Terms.Get("Teams/NoSuggestions"), Terms.Get("Teams/NoSuggestionsHint")));
    public ItemViewPool<TeamListItemView> TeamItemViewPool => List.Pool;
}
