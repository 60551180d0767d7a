namespace Modules.ZoneSimulation.Logic;

public interface IGuildLogic
{
    void CreateGuild();
}
