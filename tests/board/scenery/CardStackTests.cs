/*
 * Checks how a stack reuses its cards and chooses their backs, and how `MoveItemToCamera` flies
 * cards up to the camera. Each test gets its own loop with one stack in the current scene, and
 * steps the loop to a chosen moment to look at an animation halfway or after its end.
 */
using Wendlow;

namespace Tests.Board;

public sealed class CardStackTests : IDisposable
{
    static readonly Picture[] Backs = [.. new[] { SKColors.Blue, SKColors.Red, SKColors.Green }
        .Select(color => Picture.Drawn(20, 27, canvas => canvas.Clear(color)))];

    readonly GameLoop _loop = new();
    readonly CardStack _cards = new(Backs);

    public CardStackTests() => Scene.Current.Add(_cards);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_card_on_top_is_taken_and_a_new_one_grows_below_the_others()
    {
        // The list runs from the lowest card to the top one. So `layers[2]` is the card taken, and
        // it comes back as the new lowest with back 2, below 0 and 1.
        var layers = _cards.GetCurrentCards(3);
        _cards.TakeCard();
        Assert.Same(layers[2], _cards.CurrentCard);

        _cards.CurrentCard.Scale = Vector3.Zero;
        _cards.AnimateInCardStack(1, [2]);
        _loop.StepUntil(() => _loop.Time > 1.2);

        Assert.Equal([layers[2], layers[0], layers[1]], _cards.GetCurrentCards(3));
        Assert.Equal(_cards.GetCurrentCards(3).OrderBy(card => card.Position.Y), _cards.GetCurrentCards(3));
        Assert.All(layers, card => Assert.Equal(1, card.Scale.X, 2));
        Assert.Same(Backs[2], layers[2].CardMeshGenerator.SourceSprite);
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(3, 0, 2)]
    [InlineData(-1, 0, 2)]
    public void An_unknown_back_is_the_first_one_and_changes_no_card(int variant, int sprite, int shown)
    {
        // Back 2 is set first so that a card left alone can be told from one given the fallback:
        // variant 3 looks up back 0, yet the card keeps 2.
        _cards.SetCurrentCardBackSprite(2);
        _cards.SetCurrentCardBackSprite(variant);
        Assert.Same(Backs[sprite], _cards.SpriteForCardbackVariant(variant));
        Assert.Same(Backs[shown], _cards.CurrentCard.CardMeshGenerator.SourceSprite);
    }

    [Fact]
    public void Cards_that_are_still_on_their_way_up_lie_in_their_places_again_at_once()
    {
        var camera = Scene.Current.Add(new Camera { Position = new(0, 3, -10) });
        var mover = new MoveItemToCamera(camera);
        var cards = _cards.GetCurrentCards(2);
        // `ToArray` fixes the places before the flight; a lazy query would read them at the end
        // and compare them with themselves.
        var places = cards.Select(card => card.WorldPosition).ToArray();

        mover.MoveToCamera(cards, 0.8f, 0.1f).Forget();
        _loop.StepUntil(() => _loop.Time > 0.5);
        Assert.NotEqual(places[0], cards[0].WorldPosition);
        mover.MoveBackItemsInstantly();
        // Runs past the end of the flight, so that one still going on would carry the cards off
        // again.
        _loop.StepUntil(() => _loop.Time > 1.5);

        Assert.Equal(places, cards.Select(card => card.WorldPosition));
    }

    [Fact]
    public void A_card_in_flight_heads_for_its_place_in_the_window_as_it_has_become()
    {
        _loop.Resize(new(540, 1170));
        var camera = Scene.Current.Add(new Camera { Position = new(0, 3, -10) });
        // `Place` is a function because the target changes with the window. Read just once at the
        // start, it would leave the card at (0, 100) and 900 long after the resize.
        var mover = new MoveItemToCamera(camera) { Place = () => (new(Canvas.Wide ? -600 : 0, 100), Canvas.Wide ? 1200 : 900) };
        var card = _cards.CurrentCard;

        mover.MoveToCamera(card, 0.8f).Forget();
        _loop.StepUntil(() => _loop.Time > 0.4);
        _loop.Resize(new(1280, 800));
        _loop.StepUntil(() => _loop.Time > 1.5);

        Vector2 On(float up) => camera.ToCanvas(card.ToWorld(new(0, 0, up)))!.Value;
        Assert.InRange(Vector2.Distance(new(-600, 100), On(0)), 0, 2);
        Assert.InRange(Vector2.Distance(On(0.5f), On(-0.5f)), 1190, 1210);
    }
}
