/*
 * Holds a rolled find, or the amounts that a preview spans.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneLootInfo
{
    public Key Key;
    public int Amount;
}

[JsonRecord]
public struct LootRange
{
    public int MinAmount;
    public int MaxAmount;
}
