/*
 * Tells whether the stage data names a type that the node's object converts to.
 */
namespace Pallmere.Game.Farm;

internal static class UpgradeExtensions
{
    public static bool HasUpgrade(this BaseStateChart node) =>
        node.InfoService.Stage.ConvertZoneTypeInfo.GetConvertType(node.WorldObject.EntityId) != Key.None;
}
