namespace Wendlow;

/// A pile of cards on the board. Only the upper ones are single cards, used in turn; a solid block stands for the rest.
public sealed class CardStack : Node3D
{
    const float CardThickness = 0.03f, MaxRotationAmplitude = 1.2f, MaxOffsetAmplitude = 0.008f;

    /// Cards in the block below.
    const int Rest = 2;

    readonly ItemViewPool<CardItemView> _cards;
    readonly IReadOnlyList<Picture> _backs;
    readonly ProfileMeshGenerator _bottomStack = Block();
    readonly Vector2[] _offsets;
    readonly float[] _turns;
    float _thickness = Rest * CardThickness;
    int _cardCount = -1;
    int _current;
    Routine? _dealing;
    int _dealt;

    /// `backs` are the designs that a variant names by its number; the cards start with the first one.
    public CardStack(IReadOnlyList<Picture> backs, int animatedCardCount = 3)
    {
        if (animatedCardCount < 2)
            throw new ArgumentOutOfRangeException(nameof(animatedCardCount), "A pile needs two cards that move.");
        _backs = backs;
        _offsets = new Vector2[animatedCardCount];
        _turns = new float[animatedCardCount];
        _cards = new(Add(new Node3D()), () => new(backs[0], CardBacks.Blank.Value));
        _bottomStack.Generate(backs[0]);
        Add(_bottomStack);
        var cards = _cards.GetItemViews(animatedCardCount);
        for (var i = 0; i < cards.Count; i++)
        {
            Scatter(i);
            Place(cards[i], new(0, _thickness + CardThickness * i, 0), _turns[i]);
        }
    }

    public static Task Prepare(Picture back) => Task.WhenAll(Block().Prepare(back), CardItemView.Prepare(back, CardBacks.Blank.Value));

    public int AnimatedCardCount => _turns.Length;

    /// How many degrees it lies askew before the player.
    public float Yaw { get; init; }

    public CardItemView CurrentCard => GetCurrentCard(0);

    float TargetThickness => _cardCount < 0 ? _thickness : CardThickness * Math.Max(0, _cardCount - AnimatedCardCount);

    public void Init(Picture sprite)
    {
        foreach (var card in _cards.GetItemViews())
            card.CardMeshGenerator.Generate(sprite);
    }

    /// The size of the whole pile; negative when nobody counts it, as with all piles of the game.
    public void SetCardCount(int count) => _cardCount = count;

    public CardItemView GetCurrentCard(int offset) => _cards.GetItemViews()[Around(_current + offset)];

    public List<CardItemView> GetCurrentCards(int cardCount) => [.. Enumerable.Range(0, cardCount).Select(GetCurrentCard)];

    public void TakeCard() => TakeCards(1);

    public void TakeCards(int count)
    {
        EndDeal();
        _current = Around(_current - count);
    }

    /// The cards get ready one after the other, a frame each.
    public void AnimatedTakeCards(int count)
    {
        TakeCards(count);
        Run(async token =>
        {
            foreach (var card in GetCurrentCards(count))
            {
                card.TakeCard();
                await Game.NextFrame(token);
            }
        });
    }

    public Picture SpriteForCardbackVariant(int variant) => _backs[variant >= 0 && variant < _backs.Count ? variant : 0];

    public void SetCurrentCardBackSprite(int variant)
    {
        if (variant >= 0 && variant < _backs.Count)
            CurrentCard.CardMeshGenerator.Generate(_backs[variant]);
    }

    /// One design for each of the cards that can be taken next, the top one first.
    public void SetBacks(IReadOnlyList<int> variants)
    {
        foreach (var (turn, variant) in variants.Index())
            GetCurrentCard(-1 - turn).CardMeshGenerator.Generate(SpriteForCardbackVariant(variant));
    }

    public Routine AnimateInCardStack<TEnum>(int takenCards, IReadOnlyList<TEnum>? cardBackVariants) where TEnum : struct, Enum =>
        AnimateInCardStack(takenCards, cardBackVariants?.Select(variant => Convert.ToInt32(variant)).ToArray());

    /// Cards that were taken grow from nothing at the bottom, while the others move up.
    public Routine AnimateInCardStack(int takenCards, IReadOnlyList<int>? cardBackVariants = null)
    {
        EndDeal();
        _dealt = takenCards;
        for (var k = 0; k < takenCards; k++)
        {
            Scatter(Around(_current + k));
            if (cardBackVariants != null)
                GetCurrentCard(k).CardMeshGenerator.Generate(SpriteForCardbackVariant(k < cardBackVariants.Count ? cardBackVariants[k] : -1));
        }
        return _dealing = Run(async token =>
        {
            var from = _thickness;
            var to = TargetThickness;
            for (var t = 0f; t < 1; t += Game.Delta)
            {
                _thickness = Calc.Mix(from, to, t);
                Deal(takenCards, t);
                await Game.NextFrame(token);
            }
            _dealing = null;
            _thickness = to;
            Deal(takenCards, 1);
        });
    }

    protected override void FitWindow() => Angles = new(0, Yaw + BoardCamera.Heading, 0);

    /// A deal that went on would pull a card that is taken meanwhile back to the pile.
    void EndDeal()
    {
        if (_dealing == null)
            return;
        _dealing.Stop();
        _dealing = null;
        _thickness = TargetThickness;
        Deal(_dealt, 1);
    }

    void Deal(int takenCards, float t)
    {
        _bottomStack.Scale = new(1, _thickness / (Rest * CardThickness), 1);
        for (var k = 0; k < AnimatedCardCount; k++)
        {
            var card = GetCurrentCard(k);
            var index = Around(_current + k);
            if (k < takenCards)
                card.Scale = new(t);
            var share = (k + t * takenCards - takenCards) / (AnimatedCardCount - 1);
            var offset = _offsets[index] * share;
            Place(card, new(offset.X, _thickness + CardThickness * k, offset.Y), _turns[index] * share * t);
        }
    }

    void Scatter(int index)
    {
        _turns[index] = Game.Chance.Float(-MaxRotationAmplitude, MaxRotationAmplitude);
        _offsets[index] = Game.Chance.InDisc(MaxOffsetAmplitude);
    }

    int Around(int index) => (index % AnimatedCardCount + AnimatedCardCount) % AnimatedCardCount;

    static ProfileMeshGenerator Block() => new() { GeneratedRect = CardItemView.Size, EdgeHeight = Rest * CardThickness };

    static void Place(CardItemView card, Vector3 position, float turn)
    {
        card.Position = position;
        card.Angles = new(0, turn, 0);
    }
}
