namespace Pallmere.Design;

/// <summary>Defines the three piggy banks. Only a server activates them, and it uses these ids for the offers.</summary>
internal sealed class PiggyBanksSheet : ISheet
{
    public void Write()
    {
        Set(new ZonePiggyBankConfig { ActivationThreshold = 100, MaximumAmount = 400, PayoutPercentage = 75, OfferId = "301" });
        Set(new ZoneRiftEnergyPiggyBankConfig { ActivationThreshold = 80, MaximumAmount = 300, PayoutPercentage = 75, OfferId = "302" });
        Set(new ZoneDiamondPiggyBankConfig { ActivationThreshold = 60, MaximumAmount = 240, PayoutPercentage = 100, OfferId = "303" });
    }
}
