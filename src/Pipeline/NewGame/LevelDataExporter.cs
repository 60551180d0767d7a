/*
 * Lists the starting levels: domestic animals, then the player character, then adventure NPC
 * types, all at level 1.
 */
namespace Pallmere.Pipeline;

public static class LevelDataExporter
{
    public static List<ZoneLevelState> Run() =>
    [
        .. ZoneKeyLookUp.GetZoneTypes(Group.DomesticAnimals).Append(Key.PlayerCharacter)
            .Concat(ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.AdventureNpcType))
            .Select(type => new ZoneLevelState { ZoneType = type, Level = 1 }),
    ];
}
