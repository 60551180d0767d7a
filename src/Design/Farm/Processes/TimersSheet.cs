namespace Pallmere.Design;

internal sealed class TimersSheet : ISheet
{
    private const int SecondsPerDiamond = 5 * 60;
    private const int LongestWait = 8 * 60 * 60;

    public void Write()
    {
        Declare([ProductionTime, ConstructionTime, QuestTime], ZoneArchetype.IconType, Group.Time);

        // A row is valid from its time on, and the price rises as soon as another period has begun.
        for (var diamonds = 1; diamonds * SecondsPerDiamond <= LongestWait; diamonds++)
        {
            Add(new ZoneSkipTimeConfig
            {
                TimeInSec = (diamonds - 1) * SecondsPerDiamond + 1,
                ProductionSkipCost = diamonds,
                ConstructionSkipCost = diamonds,
            });
        }
    }
}
