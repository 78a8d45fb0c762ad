/*
 * Checks props of the board scene: the spin wheel, the padlock of the briefcase, card meshes and
 * the question card of the mock-up. Each test takes a prop from Board or adds one to the scene,
 * changes its inputs, and runs the step that applies them, such as a balance change,
 * UpdateCurvature or Generate. Only then does it read the state or the bounds of the mesh.
 */
using Wendlow;

namespace Tests.Board;

public sealed class PropTests : OnBoard
{
    [Fact]
    public void The_wheel_can_be_clicked_once_it_is_hers_and_has_a_badge_while_films_are_left()
    {
        var wheel = Board.SpinWheelItem;
        Assert.Null(wheel.Hit);

        Assets.Items.SpinWheelUnlock.AlwaysOwned = true;
        // The wheel looks again whenever a balance changes.
        Wallet.Economy.AddItem(Assets.Items.Cash.Create(1));
        Assert.True(wheel.Hit != null && wheel.ShowsAd);

        // Adding minus the whole balance brings the film tokens to exactly zero, and is itself the
        // balance change that makes the wheel look again.
        Wallet.Economy.AddItem(Assets.Products.SpinWheelAd.Create(-Wallet.Economy.AmountOf(Assets.Products.SpinWheelAd)));
        Assert.False(wheel.ShowsAd);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_padlock_stays_off_the_briefcase_only_when_teams_are_open(bool owned)
    {
        Assets.Items.TeamsUnlock.AlwaysOwned = owned;

        Board.BriefcaseAnimated.PlayPadlockOpen().Forget();
        Wait(1.6f);

        Assert.Equal(owned, Board.BriefcaseAnimated.IsUnlocked);
    }

    [Fact]
    public void A_curved_card_leaves_the_others_of_its_pile_flat()
    {
        var cards = Board.ChanceCards.GetCurrentCards(2).ConvertAll(card => card.CardMeshGenerator);

        cards[0].Curvature = new(1, 0);
        cards[0].UpdateCurvature();

        Assert.Equal([true, false], cards.Select(card => card.Find<Model>()!.Mesh!.Max.Y > 0.1f));
    }

    [Fact]
    public void An_edge_follows_the_profile_that_it_is_given()
    {
        var card = Scene.Current.Add(new ProfileMeshGenerator { GeneratedRect = new(1, 1), EdgeHeight = 0.2f, EdgeOffset = 0.1f, EdgeWidth = 0.2f });
        card.EdgeProfile = [new(0, 0.75f), new(1, 0)];

        card.Generate(Picture.Shipped("giraffe"));

        var mesh = card.Find<Model>()!.Mesh!;
        // Half the width 0.5, less the offset 0.1, plus 0.75 of the edge width 0.2 makes 0.55. The
        // height reaches the full EdgeHeight of 0.2.
        Assert.Equal(0.55, mesh.Max.X, 0.005);
        Assert.Equal(0.2, mesh.Max.Y, 0.005);
    }

    [Fact]
    public void A_card_without_corner_segments_is_a_plain_rectangle()
    {
        var card = Scene.Current.Add(new ProfileMeshGenerator { GeneratedRect = new(1, 1), CornerRadius = 0.3f, CornerSegments = 0, Curvature = new(1, 1) });

        // The corner gives 0.5² + 0.5² = 0.5. Rounded with the radius 0.3, the farthest point
        // would rise by only about 0.34, outside the tolerance.
        card.Generate(Picture.Shipped("giraffe"));

        // Curled, a point rises by the square of its distance from the middle, and only a true corner is that far out.
        Assert.Equal(0.5 + card.EdgeHeight, card.Find<Model>()!.Mesh!.Max.Y, 0.03);
    }

    [Fact]
    public void A_picture_much_broader_than_high_is_cut_out_less_high()
    {
        var figure = Scene.Current.Add(new ProfileMeshGenerator());

        figure.Generate(Picture.Drawn(400, 100, canvas => canvas.Clear(SKColors.Red)));

        Assert.InRange(figure.Size.Y, 0.4f, 0.8f);
    }

    [Fact]
    public void The_question_of_the_mock_up_reports_the_first_answer_alone()
    {
        List<bool> told = [];
        var card = Scene.Current.Add(new CityQuestion());
        card.SetupQuestion(new() { CorrectAlternative = "a", WrongAlternative1 = "b", WrongAlternative2 = "c", WrongAlternative3 = "d" }, told.Add);

        card.Answer(card.CorrectAnswer);
        // For an index from 0 to 3, 3 minus it stays in that range and is never the same index: 0
        // gives 3, 1 gives 2. So this second answer is a wrong one and would add false to the
        // list.
        card.Answer(3 - card.CorrectAnswer);
        Wait(2);

        Assert.Equal([true], told);
    }
}
