namespace Pallmere.Content.Shop;

internal static class PiggyBanksContent
{
    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        var banks = Enum.GetValues<PiggyBank>();
        foreach (var bank in banks)
        {
            hud.Choice(HudTurn.PiggyBank, () => IsNew(bank), bank.ScreenName)
                .When(IsSwitchedOn)
                .During(() => services.ShopSalePopupService.MarkAsSeen(bank, PiggyBankNews.Screen));
        }

        // A bank must be activated and have an offer, and either of these can happen last.
        ShowNewBankOn<ZoneEnergyPiggyBankActivatedEvent>();
        ShowNewBankOn<ZoneRiftEnergyPiggyBankActivatedEvent>();
        ShowNewBankOn<ZoneDiamondPiggyBankActivatedEvent>();
        ShowNewBankOn<ShopReceivedBackendOffers>();

        bool IsSwitchedOn() => services.FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.PIGGY_BANK);

        bool IsNew(PiggyBank bank) => services.MainHudService.ShouldShowPiggyBankScreen(bank);

        void ShowNewBankOn<T>()
            where T : IMessage => hud.ChooseAgainOn<T>(_ => IsSwitchedOn() && Array.Exists(banks, IsNew));
    }
}
