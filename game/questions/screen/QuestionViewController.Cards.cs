namespace Wendlow;

/// The board's cards, which the player holds while she is asked. The screen also does without any.
partial class QuestionViewController
{
    const float CardMove = 0.5f;

    List<CardItemView> _cards = [];

    /// Where the cards of a job lie behind each other, from the front.
    IReadOnlyList<Vector3> _offsets = [];

    BoardCamera? _boardCamera;
    int _cardIndex;

    public CardItemView? CardItemView => _cards.Count > 0 ? _cards[_cardIndex % _cards.Count] : null;

    /// `cardStack` plays no part: the cards have left it, and are on their way to the player. Mover and camera only come with those of a job.
    public void Init(CardStack? cardStack, List<CardItemView>? cards, MoveItemToCamera? moveItemToCamera, BoardCamera? boardCamera)
    {
        _cards = cards ?? [];
        _offsets = moveItemToCamera?.Offsets ?? [];
        _boardCamera = boardCamera;
    }

    public Task ResetAllCards()
    {
        foreach (var card in _cards)
            card.ScaleTo(0, 0.3f).Then(() => card.ResetAnim(ignoreLight: true));
        return Game.Seconds(0.35f, Token);
    }

    /// The card in front goes behind the others.
    public async Task ResetCard()
    {
        if (CardItemView is not { } card)
            return;
        await card.JumpToPosition(_offsets[^1], 0.3f, 1, CardMove).Ended;
        card.ResetAnim(ignoreLight: true);
    }

    /// The question is what stands on the other side of the board's card.
    void PresentCard()
    {
        _questionCardView.TurnUp();
        if (CardItemView is not { } card)
            return;
        View.CoverBoard();
        card.FlipCard();
        card.PositionTo(Vector3.Zero, CardMove, Ease.InOutSine);
        card.TurnTo(Quaternion.Identity, CardMove, Ease.InOutSine);
    }

    async Task PutCardAway()
    {
        if (_offsets.Count > 0)
        {
            await ResetCard();
            MoveCardsUp();
        }
        else
            ResetAllCards().Forget();
        _cardIndex++;
        if (_boardCamera == null)
            return;
        await Game.Seconds(0.3f, Token);
        _boardCamera.SetFieldOfViewFollowTarget(CardItemView, CardMove);
    }

    void MoveCardsUp()
    {
        for (var slot = 0; slot < Math.Min(_cards.Count - 1, _offsets.Count); slot++)
            _cards[(_cardIndex + 1 + slot) % _cards.Count].PositionTo(_offsets[slot], CardMove);
    }
}
