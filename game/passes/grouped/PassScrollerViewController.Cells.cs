/*
 * Turns clicks on cells into claims and purchases of groups. The row view calls one of three
 * handlers, which start TryClaim or TryPurchaseGroup without waiting for them; the button at the
 * foot comes in through TriggerUpgrade. Every purchase runs through TryUpgrade, and opening a
 * group ends in UnlockVisually, which refreshes states, offer and rows. CanAct is asked again
 * after waits, since the screen may be closing or the season over by then.
 */
namespace Wendlow;

/// What a click on a cell does. Rows come and go as she scrolls, so their clicks pass the screen's actions by.
partial class PassScrollerViewController
{
    /// <summary>
    /// True from the start of a payment until PurchaseFlow.UntilSeen has returned; meanwhile
    /// TryUpgrade turns down every other request.
    /// </summary>
    bool _buying;

    bool CanAct => _passEventContent != null && !IsClosing && !IsSeasonOver;

    public void OnClaimRequested(PassTierRowCellView rowView, PassTierCell? cell) => TryClaim(rowView, cell).Forget();

    public void OnTierSelected(PassTierRowCellView rowView, PassTierCell? cell) => TryPurchaseGroup(cell).Forget();

    public void OnCellSelected(PassTierRowCellView rowView, PassTierCell? cell)
    {
        // A locked cell in a group that she owns does nothing, since there is nothing to buy or
        // claim yet.
        if (cell is { State: PassTierItemState.Unlocked })
            TryClaim(rowView, cell).Forget();
        else if (cell is { State: PassTierItemState.Locked } && !OwnsGroupOf(cell))
            TryPurchaseGroup(cell).Forget();
    }

    public async Task TryClaim(PassTierRowCellView? rowView, PassTierCell? cell)
    {
        if (cell?.Rewards == null || _passData == null || _passEventContent is not { } pass)
            return;
        // A claim in a group that is not hers leads to the purchase first. If that opens the group
        // and the row is already reached, the same click goes on to claim the reward.
        if (!OwnsGroupOf(cell))
            await TryPurchaseGroup(cell);
        if (!CanAct || cell.State == PassTierItemState.Locked || IsClaimed(cell))
            return;

        var view = View;
        Report("Pass_Tier_Bought", ("Tier_Number", Digits(cell.ProgressIndex >= 0 ? cell.ProgressIndex : cell.RowIndex)), ("Tier_GroupId", cell.GroupId));
        // Marked as claimed before the rewards are given: a second click during the wait then
        // stops at IsClaimed. The states must be refreshed next, because UpdateGroupStates reads
        // the cell's state.
        pass.SetClaimed(cell.RowIndex, cell.GroupId);
        pass.RefreshTierStates();
        view.UpdateGroupStates(cell);
        // The rewards start from the cell's place in the list, or from the clicked row, or from
        // the default position if neither shows the cell.
        var from = view.TierScroller.GetActiveItemView(cell) ?? rowView?.GetItemView(cell);
        var claim = WendlowManager.GiveEconomyRewardsSafely(cell.Rewards.GetEconomyItems(Economy), RewardReason, Token, from?.WorldPosition ?? default);
        // Joined to the earlier claims, so that whoever waits for Claims waits for this one too.
        Claims = Task.WhenAll(Claims, claim.Settled());
        await claim;
        if (!CanAct)
            return;
        view.InitTierVisuals();
        view.ShowUpgrade(GetGroupOnOffer());
        view.RefreshAllActiveStates();
        await Game.Seconds(ClaimPause);
    }

    public Task TryPurchaseGroup(PassTierCell? cell) => TryUpgrade(cell == null ? null : _passEventContent?.GetTierGroup(cell.GroupIndex));

    public Task TriggerUpgrade() => TryUpgrade(GetGroupOnOffer());

    /// It may be one that costs nothing, which is never on offer.
    public PassTierGroup? GetFirstLockedGroup() => _passEventContent?.PassTierGroups.FirstOrDefault(IsLocked);

    public async Task TryUpgrade(PassTierGroup? group)
    {
        if (group == null || !CanAct || _buying)
            return;
        // A group that is already open only has its looks refreshed, one that needs no payment
        // opens at once, and the others go to Buy.
        if (!IsLocked(group))
            await UnlockVisually();
        else if (!PassEventContentConfig.GroupRequiresUnlock(group))
            await Unlock(_passEventContent!, group);
        else
            await Buy(_passEventContent!, group);
    }

    public Task UnlockVisually()
    {
        if (_passEventContent is not { } pass || View is not { } view)
            return Task.CompletedTask;
        // Comes first, because the rows refreshed below show the states that it works out.
        pass.RefreshTierStates();
        view.ShowUpgrade(GetGroupOnOffer());
        view.PassUpgradedStateChanger.SetStateAnimated(pass.AllTierGroupsUnlocked(), view);
        if (_passData == null)
            UpdateTiersVisuals();
        else
        {
            UpdateTierVisualsAnimated(GetLastUnlockedTier());
            view.InitTierVisuals();
        }
        view.RefreshAllActiveStates();
        view.PlayPurchaseFirework(0.1f).Forget();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Without a group or a content the answer is false, as null is not equal to false.
    /// </summary>
    bool IsLocked(PassTierGroup? group) => group != null && _passEventContent?.IsGroupUnlocked(group.GroupName) == false;

    PassTierGroup? GetGroupOnOffer() => _passEventContent?.GetTierGroupsWithPrice().FirstOrDefault(IsLocked);

    Task Unlock(PassEventContentConfig pass, PassTierGroup group)
    {
        pass.UnlockGroup(group.GroupName);
        return UnlockVisually();
    }

    async Task Buy(PassEventContentConfig pass, PassTierGroup group)
    {
        // UnlockPrice is read only if there is a price configuration, so a group without one ends
        // here as well.
        if (group.PriceConfig()?.Create(group.UnlockPrice!.Amount) is not IProductItem product)
        {
            Log.Error($"The group {group.GroupName} of {pass.TypeName} has a price that is no product.");
            return;
        }
        var view = View;
        _buying = true;
        try
        {
            view.Loading.SetLoading(Economy.CanPurchase(product));
            var payment = PaymentExtraData.Pass();
            payment.OfferId = pass.TypeName;
            payment.OfferType = product.TrackingPaymentType ?? product.TypeName;
            // Unlock is only handed over here; the group opens when the purchase calls it, not
            // when this line is reached.
            await WendlowManager.PurchaseProduct(() => Unlock(pass, group), product, Token, paymentData: payment, stack: Stack);
        }
        finally
        {
            view.Loading.SetLoading(false);
            // The next group's price stands where this one's did.
            await PurchaseFlow.UntilSeen();
            // Released last, so that a hasty second click cannot buy the following group.
            _buying = false;
        }
    }
}
