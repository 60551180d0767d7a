namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneEnergyPiggyBankLogic(IZoneLocator locator, IPiggyBankDataResolver data)
    : AbstractZonePiggyBankLogic(locator, Key.Energy)
{
    protected override IZonePiggyBankConfig Config => Design.ZonePiggyBankConfig;

    protected override ZonePiggyBankState State { get => data.PiggyBankState; set => data.PiggyBankState = value; }

    protected override void PublishPiggyBankActivatedEvent() => Publish(new ZoneEnergyPiggyBankActivatedEvent());

    protected override void PublishInvestmentChangedEvent(int delta, int total) =>
        Publish(new ZoneEnergyPiggyBankInvestmentChanged(total, delta));
}
