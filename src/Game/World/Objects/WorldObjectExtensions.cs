namespace Pallmere.Game.World;

public static class WorldObjectExtensions
{
    /// <summary>An impostor covers the cells of what it imitates.</summary>
    public static ZoneFootprintConfig GetFootprint(this WorldObjectComponent subject, IInfoService infoService) =>
        infoService.GameDesign.Footprints.Get(ZoneKeyLookUp.HasArchetypeType(subject.ZoneType, ZoneArchetype.ImpostorTreasure)
            ? infoService.Stage.ImpostorInfo.GetImitatedType(subject.EntityId)
            : subject.ZoneType);
}
