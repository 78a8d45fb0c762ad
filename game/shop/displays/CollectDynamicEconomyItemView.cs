namespace Wendlow;

/// Collects a reward that was left to her choice by giving what she chose, which then flies by itself.
public sealed class CollectDynamicEconomyItemView : FragmentCollectableEconomyItemView
{
    IEconomyItem? _selectedItem;

    public override void Init(IEconomyItem item)
    {
        _selectedItem = (item as DynamicCurrencyItem)?.SubItem;
        if (item is not DynamicCurrencyItem)
            Log.Error($"{item.TypeName} is no choice of rewards.");
    }

    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        if (_selectedItem != null)
            await WendlowManager.GiveEconomyRewardsSafely(_selectedItem, "Choose offer reward", token);
        Destroy();
    }
}
