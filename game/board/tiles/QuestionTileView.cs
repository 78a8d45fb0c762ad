namespace Wendlow;

/// A tile that asks about the city. It stays as open or locked as it was when the board was laid.
public sealed class QuestionTileView : BoardGameTileView
{
    internal QuestionTileView(TileBodies bodies) : base(bodies, BoardGameTileType.Question)
    {
    }

    public override void OnBoardUpdate()
    {
    }
}
