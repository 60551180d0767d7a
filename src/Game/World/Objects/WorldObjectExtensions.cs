namespace Pallmere.Game.World;

public static class WorldObjectExtensions
{
    /// <summary>Returns the footprint. An impostor has the footprint of the object that it imitates.</summary>
    public static ZoneFootprintConfig GetFootprint(this WorldObjectComponent subject, IInfoService infoService) =>
        infoService.GameDesign.Footprints.Get(ZoneKeyLookUp.HasArchetypeType(subject.ZoneType, ZoneArchetype.ImpostorTreasure)
            ? infoService.Stage.ImpostorInfo.GetImitatedType(subject.EntityId)
            : subject.ZoneType);
}
