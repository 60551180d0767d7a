/*
 * Describes what the design gives for entities and types: the type of an entity, its place on a
 * stage, and the offsets for a type. KeyId names the field that identifies a row.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneTypeConfig : IEntityConfig
{
    public readonly EntityId KeyId => EntityId;

    public EntityId EntityId;
    public Key ZoneType;
}

[JsonRecord]
public struct ZoneWorldObjectConfig
{
    public EntityId EntityId;
    public EntityId StageId;
    public UnveilGroupId UnveilAreaId;
    public int X;
    public int Y;
    public int FootprintRotation;
    public bool IgnoredByGuidance;
    public int ViewRotation;
    /// <summary>
    /// IsCreatedUnfinished compares this with the type's number of construction steps: a placed
    /// object whose value reaches that number is created finished.
    /// </summary>
    public int ConstructionStage;
    public bool Hidden;

    public readonly override string ToString() =>
        $"EntityId: {EntityId},\nStageId: {StageId},\nUnveilAreaId: {UnveilAreaId},\nX: {X},\nY: {Y},\n"
        + $"FootprintRotation: {FootprintRotation},\nViewRotation: {ViewRotation},\n"
        + $"ConstructionStage: {ConstructionStage}, \nHidden: {Hidden}";
}

[JsonRecord]
public struct ZoneChildOffsetConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public int X;
    public int Y;
}
