/*
 * Grades a produced item by rarity, from Normal up to Legendary.
 */
namespace Modules.ZoneSimulation.Logic;

public enum RarityLevel
{
    Normal = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
