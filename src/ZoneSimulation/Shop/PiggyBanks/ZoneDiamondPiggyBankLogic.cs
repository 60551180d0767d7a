namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneDiamondPiggyBankLogic(IZoneLocator locator, IPiggyBankDataResolver data)
    : AbstractZonePiggyBankLogic(locator, Key.HardCurrency)
{
    protected override IZonePiggyBankConfig Config => Design.ZoneDiamondPiggyBankConfig;

    protected override ZonePiggyBankState State { get => data.DiamondPiggyBankState; set => data.DiamondPiggyBankState = value; }

    protected override void PublishPiggyBankActivatedEvent() => Publish(new ZoneDiamondPiggyBankActivatedEvent());

    protected override void PublishInvestmentChangedEvent(int delta, int total) =>
        Publish(new ZoneDiamondPiggyBankInvestmentChanged(total, delta));
}
