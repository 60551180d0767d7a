namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneGuildLogic(IZoneLocator locator) : ZoneLogic(locator), IGuildLogic
{
    public void CreateGuild()
    {
        Locator.ItemLogic.Deduct(Design.GuildConfig.CreationCost, useHardCurrency: false);
        Publish(new ZoneGuildCreatedEvent());
    }
}
