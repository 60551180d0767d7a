namespace Pallmere.Game.World;

/// <summary>Shows the model of the type that the object imitates.</summary>
public sealed class LoadImpostorViewStateChart : LoadViewStateChart
{
    protected override Key GetWorldObjectZoneType() => InfoService.Stage.ImpostorInfo.GetImitatedType(EntityId);
}
