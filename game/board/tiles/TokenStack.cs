/*
 * Keeps a pile of pooled cards at a wanted height, either at once or card by card. SetToAmount
 * lays the whole pile anew, while AnimateToAmount compares the wanted amount with the cards that
 * stay and hands over to Grow or Shrink. Both loops watch the shared wanted amount and stop when a
 * later call changes it. A card that is shrinking away still belongs to the pool's views, but no
 * longer counts.
 */
namespace Wendlow;

/// The pile of event tokens that lies on a local's tile.
public sealed class TokenStack : Node3D
{
    const float CardThickness = 0.03f, MaxRotationAmplitude = 20, MaxOffsetAmplitude = 0.05f;
    const float MaxSpawnRotationAmplitude = 60, MaxSpawnOffsetAmplitude = 0.2f;
    static readonly Vector3 SpawnOffset = new(0, 1.2f, 0);

    readonly ItemViewPool<CardItemView> _cards;
    /// <summary>
    /// Cards from the start of their shrinking until they are given back to the pool.
    /// </summary>
    readonly HashSet<CardItemView> _leaving = [];
    int _wanted;

    public TokenStack(Func<CardItemView> card) => _cards = new(this, card);

    public int Count => Staying.Count();

    IEnumerable<CardItemView> Staying => _cards.GetItemViews().Except(_leaving);

    public Node3D? GetTopTransform() => Staying.LastOrDefault();

    public void SetToAmount(int amount)
    {
        _leaving.Clear();
        var cards = _cards.GetItemViews(_wanted = amount);
        for (var i = 0; i < cards.Count; i++)
        {
            var (position, rotation) = Layout(i);
            cards[i].StopMoves();
            // Shrink scales the mesh and not the card, so both must be stopped and set back to
            // full size.
            cards[i].CardMeshGenerator.StopMoves();
            cards[i].Position = position;
            cards[i].Rotation = rotation;
            cards[i].Scale = Vector3.One;
            cards[i].CardMeshGenerator.Scale = Vector3.One;
        }
    }

    /// <summary>
    /// The wanted amount is set first, so that a loop with another target ends at its next check.
    /// An equal amount goes to Shrink, which then has nothing to do.
    /// </summary>
    public Task AnimateToAmount(int amount, CancellationToken token = default) =>
        (_wanted = amount) > Count ? Grow(amount, token) : Shrink(amount, token);

    /// The cards hop just as well when only a neighbouring tile was hit.
    public void Impact(float force, float delay, bool rotate, int direction)
    {
        var cards = _cards.GetItemViews();
        for (var i = 0; i < cards.Count; i++)
        {
            // Higher cards hop higher and longer: with four cards the factor is 0.5, 0.625, 0.75
            // and 0.875.
            var c = 0.5f + 0.5f * i / cards.Count;
            cards[i].JumpToPosition(cards[i].Position, 0.2f * c * force, 1, 0.3f * c, delay: delay);
            cards[i].ShakeAngles(new(0, 10 * force * c, 10 * force * c), 0.4f * c, 3, delay + 0.15f * c);
        }
    }

    async Task Grow(int amount, CancellationToken token)
    {
        // Layers go on from the cards that stay: from 2 to 5 it adds layers 2, 3 and 4. The task
        // ends 0.1 s after the last card is made, while that card is still on its way down.
        for (var i = Count; i < amount && _wanted == amount; i++)
        {
            var card = _cards.GetNewItemView();
            var (position, rotation) = Layout(i);
            card.StopMoves();
            // A card that left by Shrink comes back from the pool with its mesh scaled to zero.
            card.CardMeshGenerator.Scale = Vector3.One;
            card.Angles = new(Game.Chance.Spread(MaxSpawnRotationAmplitude), Game.Chance.Spread(MaxSpawnRotationAmplitude),
                Game.Chance.Spread(MaxSpawnRotationAmplitude));
            card.Position = SpawnOffset + new Vector3(0, i * CardThickness, 0) + Game.Chance.InBall(MaxSpawnOffsetAmplitude);
            card.Scale = Vector3.Zero;
            card.ScaleTo(Vector3.One, 0.3f, Ease.OutBack);
            card.PositionTo(position, 0.5f, Ease.OutBounce, delay: 0.5f);
            card.TurnTo(rotation, 0.5f, Ease.OutCubic, delay: 0.5f);
            await Game.Seconds(0.1f, token);
        }
    }

    async Task Shrink(int amount, CancellationToken token)
    {
        // Those above are on their way out already when the next one follows.
        while (Count > amount && _wanted == amount)
        {
            var card = Staying.Last();
            // This lowers Count at once, which moves the loop on to the next card long before this
            // one is given back.
            _leaving.Add(card);
            card.CardMeshGenerator.ScaleTo(Vector3.Zero, 1, Ease.OutCubic).Then(() =>
            {
                _leaving.Remove(card);
                _cards.GiveBack(card);
            });
            await Game.Seconds(0.1f, token);
        }
    }

    /// The lowest card lies straight, from the fourth on they lie as they fell.
    static (Vector3 Position, Quaternion Rotation) Layout(int layer)
    {
        // Layer 1 gets a third of the random offset and turn, layer 2 two thirds. Chance is asked
        // anew at each call, so the same layer does not lie the same way twice.
        var loose = Math.Clamp(layer / 3f, 0, 1);
        var offset = Game.Chance.InDisc(MaxOffsetAmplitude) * loose;
        return (new(offset.X, layer * CardThickness, offset.Y), Calc.Euler(new(0, Game.Chance.Spread(MaxRotationAmplitude) * loose, 0)));
    }
}
