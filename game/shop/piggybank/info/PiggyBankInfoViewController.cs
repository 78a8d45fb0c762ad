namespace Wendlow;

/// Greets her with the bank, then explains it and lets her pick her lucky number.
public sealed class PiggyBankInfoViewController : ManagedViewController<PiggyBankInfoView>
{
    int _infoPanelToOpen = 1;

    public PiggyBankInfoViewController() => ViewLoader = ViewLoader.Template(() => new PiggyBankInfoView());

    public PiggyBankViewController PiggyBankViewController { get; set; } = null!;

    /// 1 is the greeting, 2 the explanation.
    public void Init(int number) => _infoPanelToOpen = number;

    /// The number that she reads here counts from now on, also if she never opens the bank.
    public override void InitView(PiggyBankInfoView view)
    {
        LuckyDiceSelectionCarousel.EnsureLuckyNumber();
        view.LuckyDiceSelectionCarousel.ShowLuckyNumber(PiggyBankViewController.DiceOptions);
    }

    public void SelectionPagination(int direction) => View.LuckyDiceSelectionCarousel.Choose(direction);

    public void ActivatePanel(Node2D panel)
    {
        View.PiggyBankInfoPanel1.Active = false;
        View.PiggyBankInfoPanel2.Active = false;
        panel.StopMoves();
        panel.Scale = new(0.2f);
        panel.Active = true;
        panel.ScaleTo(1, 0.3f, Ease.OutBack);
    }

    public override Task InternalPush(FlowStack stack, PiggyBankInfoView view, CancellationToken token)
    {
        if (_infoPanelToOpen == 1)
        {
            AudioManager.Instance.PlayAudioClip(PiggyBankViewController.CollectSound);
            ActivatePanel(view.PiggyBankInfoPanel1);
        }
        else if (_infoPanelToOpen == 2)
            ActivatePanel(view.PiggyBankInfoPanel2);
        return RunActions(actions =>
        {
            actions.Add("Explain", view.ContinueButton1.OnClickAsync, () => ActivatePanel(view.PiggyBankInfoPanel2));
            // The cross leads on as well: only Escape gets round the explanation.
            actions.Add("CloseGreeting", view.CloseButton1.OnClickAsync, () => ActivatePanel(view.PiggyBankInfoPanel2));
            actions.Add("Continue", view.ContinueButton2.OnClickAsync, Close);
            actions.Add(ActionNames.Close, view.CloseButton2.OnClickAsync, Close);
            actions.Add("Previous", view.PreviousLuckyNumberButton.OnClickAsync, () => SelectionPagination(-1));
            actions.Add("Next", view.NextLuckyNumberButton.OnClickAsync, () => SelectionPagination(1));
        });
    }
}
