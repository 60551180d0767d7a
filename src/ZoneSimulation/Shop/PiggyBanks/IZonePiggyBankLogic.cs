/*
 * Separates the queries about a piggy bank from filling, activating and selling it. Amounts and
 * terms come from the bank's state and are 0 before the first activation.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZonePiggyBankInfo
{
    bool IsPiggyBankActive(DateTime executionTime);
    DateTime GetPiggyBankEndTime();
    int GetInvestedAmount();

    /// <summary>The share that is filled, from 0 to 1.</summary>
    float GetPiggyBankFillPercentage();

    /// <summary>
    /// Compares only the invested amount with the threshold and ignores the time.
    /// </summary>
    bool IsPiggyBankPurchasePossible();
    bool IsPiggyBankFull();
    int GetActivationThreshold();
    int GetMaximumInvestmentAmount();
    int GetPayoutPercentage();
    int GetCurrentPayoutReward();
    string GetShopOfferId();
}

public interface IZonePiggyBankLogic : IZonePiggyBankInfo
{
    void ActivatePiggyBank(DateTime activationTime, long durationInSeconds);
    void IncreasePiggyBankInvestment(int amount);
    void PurchasePiggyBankReward();
}
