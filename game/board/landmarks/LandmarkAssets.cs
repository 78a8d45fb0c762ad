/*
 * Hands out the objects of a landmark run, wired to one another and to the board, products and
 * items of the other asset groups. Each property asks the catalogue for its object and, where that
 * needs setting up, passes a lambda that fills it in. The run's controller draws on most of the
 * others, so a change to a shared handle reaches several screens.
 */
namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// Built on first access and kept, so one Assets has one group.
    /// </summary>
    public LandmarkAssets Landmarks => field ??= new(_catalogue, this);
}

/// The run to a landmark, and the moments of it for which a tutorial can wait.
public sealed class LandmarkAssets(Catalogue assets, Assets all)
{
    public LandmarkViewController LandmarkRun => assets.Get<LandmarkViewController>(it =>
    {
        // The lambda puts off building the view until the loader asks for it. The view's
        // constructor then reads CutOutVisuals back through the same Assets.
        it.ViewLoader = ViewLoader.Template(() => new LandmarkView(all), destroyAfterUse: true);
        it.Board = all.Board.Controller;
        it.DialogViewController = LandmarkIntro;
        // The intro, the entry and the view's completion picture use this handle too. Its Name
        // also decides under which look the view finds the landmark's name.
        it.LandmarkDescriptionVisualsHandle = CutOutVisuals;
        it.StartTriggerHandle = LandmarkStartTrigger;
        it.FailTriggerHandle = LandmarkQuestionFailedTrigger;
        it.OnboardingSkipHandle = LandmarkCompletedSkipHandle;
        it.LandmarkShieldOfferProduct = all.Products.ShieldAdProduct;
        it.LandmarkPlayOnViewController = all.PlayOn.LandmarkPlayOn;
        it.LandmarkPlayOnProducts = [all.PlayOn.PlayOnAdProduct];
        it.LandmarkPlayOnExtraProducts = [all.PlayOn.PlayOnCashProduct];
        it.PlayOnEventCurrencyMoment = all.Board.PlayOnMoment;
    });

    public DialogViewController LandmarkIntro => assets.Get<DialogViewController>(it => it.CityIconVisuals = CutOutVisuals);

    public LandmarkEntryViewController LandmarkEntry => assets.Get<LandmarkEntryViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new LandmarkEntryView(all.Items.RowVisuals));
        it.LandmarkVisualHandle = CutOutVisuals;
    });

    /// The look that has a landmark's name and its figure.
    public ItemVisualsHandle CutOutVisuals => assets.Get<ItemVisualsHandle>(it => it.Name = VisualContexts.Item);

    /// <summary>
    /// Opens the entry by itself, with the current city's first landmark and 500 cash. The city
    /// needs at least one landmark, or the index fails.
    /// </summary>
    public DevDoor LandmarkEntryDoor => assets.Get<DevDoor>(it => it.To("Landmark entry", stack =>
    {
        LandmarkEntry.Init(all.Board.Controller.CurrentCityConfig.SightItems[0], all.Items.Cash.Create(500), Wallet.Economy);
        return stack.Push(LandmarkEntry);
    }));

    public SequenceTriggerHandle LandmarkStartTrigger => assets.Get<SequenceTriggerHandle>();

    /// Before the piece hops back, and when it is in the city again.
    public SequenceTriggerHandle LandmarkQuestionFailedTrigger => assets.Get<SequenceTriggerHandle>();
    public SequenceTriggerHandle LandmarkFailTrigger => assets.Get<SequenceTriggerHandle>();

    public SequenceSkipHandle LandmarkCompletedSkipHandle => assets.Get<SequenceSkipHandle>();
}
