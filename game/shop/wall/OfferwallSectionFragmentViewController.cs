namespace Wendlow;

/// Rewards of which a few are drawn each day; every one of them can be claimed once. Also the base of the sections that sell whole products.
public class OfferwallSectionFragmentViewController : ContainerFragmentViewController<OfferwallSectionView>, IOfferwallSectionFragmentViewController
{
    protected const string PaymentType = "Offerwall";

    int _seed;

    public OfferwallSectionFragmentViewController() => ViewLoader = new(() => new OfferwallSectionView());

    /// The key of a text.
    public string SectionTitle { get; set; } = "";

    public IReadOnlyList<OfferwallProductContentMapping> SectionProducts { get; set; } = [];
    public int ProductCount { get; set; } = 3;
    public float SectionHeight { get; set; } = 525;
    public Func<Node> VisualsPrefab { get; set; } = null!;

    /// No two entries have a price of the same type. Those of the wall are products, so several may cost a film.
    public bool OnlyOnePrice { get; set; } = true;

    public virtual void SetSeed(int seed) => _seed = seed;

    public override void InitView(OfferwallSectionView view)
    {
        view.Height = SectionHeight;
        view.SetSectionTitle(SectionTitle);
        PopulateProducts();
    }

    public override Task Activate(CancellationToken token) => View.IsAlive() ? View.Show(token) : Task.CompletedTask;

    public override Task Deactivate(CancellationToken token) => View.IsAlive() ? View.Hide(token) : Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (!View.IsAlive())
            return;
        // Whatever was bought in the last pass, here or elsewhere, has changed what she has and what she can afford.
        foreach (var entry in View.ItemViewPool.GetItemViews())
        {
            entry.RefreshState();
            entry.RefreshPrice();
        }
        actions.Add<OfferwallSectionProductItemView>(View.ItemViewPool.OnItemClickedAsync, entry => Choose(entry, stack, token));
    }

    protected virtual void PopulateProducts()
    {
        List<OfferwallProduct> candidates = [];
        foreach (var mapping in SectionProducts.Where(it => it.Weight >= 1))
            foreach (var reward in mapping.Products.GetRewardsForPrice(1))
            {
                reward.Amount = (int)MathF.Ceiling(Wallet.Economy.GetItemFactoryScale(reward.TypeName) * reward.Amount);
                var candidate = new OfferwallProduct { Item = reward, Price = mapping.Price, ExtraContentFactor = mapping.ExtraContent };
                candidates.AddRange(Enumerable.Repeat(candidate, mapping.Weight));
            }
        View.SetProducts(Draw(candidates, OnlyOnePrice), VisualsPrefab);
    }

    /// No kind of reward comes twice. The section has a chance of its own, so that looking at it changes no throw.
    protected List<OfferwallProduct> Draw(IEnumerable<OfferwallProduct> candidates, bool onlyOnePrice)
    {
        // It shuffles and then picks at random again: both belong to what a seed stands for.
        var chance = new Chance(unchecked((uint)_seed));
        var left = candidates.Select(it => (Entry: it, Key: chance.Float())).OrderBy(it => it.Key).Select(it => it.Entry).ToList();
        List<OfferwallProduct> taken = [];
        while (taken.Count < ProductCount && left.Count > 0)
        {
            var next = chance.Pick(left);
            taken.Add(next);
            left.RemoveAll(it => it.TypeName == next.TypeName || (onlyOnePrice && it.Price.ItemType == next.Price.ItemType));
        }
        return taken;
    }

    protected virtual Task Choose(OfferwallSectionProductItemView view, FlowStack stack, CancellationToken token)
    {
        var entry = view.GetItem()!;
        if (view.IsClaimed)
            return Task.CompletedTask;
        var context = new PaymentExtraData(PaymentType, $"{entry.TypeName} {entry.Item.Amount}", entry.TypeName);
        return Buy(PriceProduct(entry), context, view, stack, token, loadingContent: null, () =>
        {
            WendlowUserDataManager.SetOfferwallClaimed(entry.GetOfferId());
            view.RefreshState();
            return WendlowManager.GiveEconomyRewardsSafely(entry.Goods, $"{PaymentType} - {Name}", token);
        });
    }

    /// It must hold no goods: the reward is given apart.
    protected virtual IEconomyItem PriceProduct(OfferwallProduct entry) => entry.Price.EconomyItem();

    protected Task Buy(IEconomyItem item, PaymentExtraData context, OfferwallSectionProductItemView view, FlowStack stack, CancellationToken token,
        Node? loadingContent, Func<Task> onPurchased)
    {
        return ShopTabView.Busy(view, () => WendlowManager.PurchaseProduct(Paid, item, token, loadingContent, context, stack: stack));

        async Task Paid()
        {
            Wallet.ShowSpending(view.PriceItemView);
            await onPurchased();
            await PurchaseFlow.UntilSeen();
        }
    }
}

/// Rewards that have the same price. Each is so many times among the candidates as its weight says.
/// `ExtraContent` compares them with the usual price: at 1.25 an entry boasts of 25% extra, and up to 1 of nothing.
public sealed record OfferwallProductContentMapping(int Weight, BundleLineItem Price, DynamicCurrencyItemConfig Products, float ExtraContent = 0);
