namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// An offer that fills while the player spends a resource. Buying it returns a part of that resource. Its terms don't change after it was
/// activated.
/// </summary>
public abstract class AbstractZonePiggyBankLogic(IZoneLocator locator, Key resource) : ZoneLogic(locator), IZonePiggyBankLogic
{
    protected abstract IZonePiggyBankConfig Config { get; }

    protected abstract ZonePiggyBankState State { get; set; }

    public bool IsPiggyBankActive(DateTime executionTime) => State.StartTime <= executionTime && executionTime < State.EndTime;

    public DateTime GetPiggyBankEndTime() => State.EndTime;

    public int GetInvestedAmount() => State.EnergyInvestedIntoPiggyBank;

    public int GetActivationThreshold() => State.EnergyActivationThreshold;

    public int GetMaximumInvestmentAmount() => State.EnergyMaximum;

    public int GetPayoutPercentage() => State.EnergyPercentageOnPayout;

    public float GetPiggyBankFillPercentage() => (float)GetInvestedAmount() / Math.Max(GetMaximumInvestmentAmount(), 1);

    public bool IsPiggyBankPurchasePossible() => GetInvestedAmount() >= GetActivationThreshold();

    public bool IsPiggyBankFull() => GetInvestedAmount() >= GetMaximumInvestmentAmount();

    public int GetCurrentPayoutReward() => Math.Min(GetInvestedAmount(), GetMaximumInvestmentAmount()) * GetPayoutPercentage() / 100;

    public string GetShopOfferId() => Config.OfferId;

    public void ActivatePiggyBank(DateTime activationTime, long durationInSeconds)
    {
        if (IsPiggyBankActive(activationTime))
            return;

        var config = Config;
        State = new ZonePiggyBankState
        {
            StartTime = activationTime,
            EndTime = activationTime.AddSeconds(durationInSeconds),
            EnergyActivationThreshold = config.ActivationThreshold,
            EnergyMaximum = config.MaximumAmount,
            EnergyPercentageOnPayout = config.PayoutPercentage,
        };
        PublishPiggyBankActivatedEvent();
    }

    public void IncreasePiggyBankInvestment(int amount)
    {
        var accepted = Math.Min(amount, GetMaximumInvestmentAmount() - GetInvestedAmount());
        if (accepted < 1 || !IsPiggyBankActive(Now))
            return;

        State = State with { EnergyInvestedIntoPiggyBank = GetInvestedAmount() + accepted };
        PublishInvestmentChangedEvent(accepted, GetInvestedAmount());
    }

    /// <summary>
    /// Grants the contents. The server sends this after the offer was paid, so the time and the threshold are no longer checked. If another
    /// bank has taken the place of the one that was sold, the player gets at least what each sold bank contains.
    /// </summary>
    public void PurchasePiggyBankReward()
    {
        var reward = Math.Max(GetCurrentPayoutReward(), GetActivationThreshold() * GetPayoutPercentage() / 100);
        if (reward < 1)
            return;

        Locator.ItemLogic.Add(resource, reward, ItemCollectContext.Undefined);
        State = default;
        Publish(new PiggyBankShopOfferPurchaseServerConfirmationEvent(GetShopOfferId(), new(resource, reward)));
    }

    protected abstract void PublishPiggyBankActivatedEvent();

    protected abstract void PublishInvestmentChangedEvent(int delta, int total);
}
