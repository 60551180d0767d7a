namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneRiftEnergyPiggyBankLogic(IZoneLocator locator, IPiggyBankDataResolver data)
    : AbstractZonePiggyBankLogic(locator, Key.RiftEnergy)
{
    protected override IZonePiggyBankConfig Config => Design.ZoneRiftEnergyPiggyBankConfig;

    protected override ZonePiggyBankState State { get => data.RiftEnergyPiggyBankState; set => data.RiftEnergyPiggyBankState = value; }

    protected override void PublishPiggyBankActivatedEvent() => Publish(new ZoneRiftEnergyPiggyBankActivatedEvent());

    protected override void PublishInvestmentChangedEvent(int delta, int total) =>
        Publish(new ZoneRiftEnergyPiggyBankInvestmentChanged(total, delta));
}
