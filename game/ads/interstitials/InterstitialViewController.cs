/*
 * Runs the whole interruption in InternalPush: it shows the reward dull for two seconds, has
 * AdsManager show the interstitial, then brightens the reward, adds it to the player's items and
 * closes itself. Init must come before the push, as the placement chooses the reward.
 */
namespace Wendlow;

/// An advertisement that the player has not asked for, and a small thanks for it, which she gets also when it could not be shown.
public sealed class InterstitialViewController : ManagedViewController<InterstitialView>
{
    string _currentPlacement = "";

    public void Init(string placement) => _currentPlacement = placement;

    public override void InitView(InterstitialView view) { }

    public Task ShowInterstitialReward(IEconomyItem reward)
    {
        Wallet.ReportGot(reward, $"Interstitial reward; {_currentPlacement}");
        return EconomyManager.Instance.AnimateCollectionAndAddItem(reward, View, View.WorldPosition, Token, duration: 1);
    }

    public override async Task InternalPush(FlowStack stack, InterstitialView view, CancellationToken token)
    {
        var reward = FindReward();
        view.QuantityViewPool.Init(reward == null ? [] : [reward], initDirectly: true);
        view.RewardStateChanger.SetState(false);
        await Game.Seconds(2, token);
        // The result is not used: false, with nothing shown, leads on to the reward as well.
        await AdsManager.ViewInterstitial(_currentPlacement, token);
        if (reward != null)
        {
            view.RewardStateChanger.SetState(true);
            await ShowInterstitialReward(reward);
        }
        await Game.Seconds(0.5f, token);
        Close();
    }

    IEconomyItem? FindReward()
    {
        var rewards = FirebaseManager.GetDictionary<string, RemoteJsonBundleLineItem?>("interstitial_rewards") ?? [];
        // Default serves only placements without an entry; one whose entry is null gets no reward.
        var line = rewards.GetValueOrDefault(_currentPlacement, rewards.GetValueOrDefault("Default"));
        // An amount of 0 or an item that is not found also ends in null, and the popup then runs
        // without a reward.
        if (line is { Amount: > 0 } && line.ItemTypeName.GetEconomyItem(line.Amount) is { } reward)
            return reward;
        Log.Error($"No reward data found for placement {_currentPlacement}");
        return null;
    }
}
