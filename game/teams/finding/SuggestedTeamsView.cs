namespace Wendlow;

/// Teams that would have the player at once.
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
