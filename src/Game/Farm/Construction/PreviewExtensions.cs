namespace Pallmere.Game.Farm;

internal static class PreviewExtensions
{
    /// <summary>Gives a preview the entity of the first building of its type that the simulation creates.</summary>
    public static bool TryAdopt(this WorldObjectComponent preview, ZoneConstructionStartedEvent started)
    {
        if (preview.EntityId.IsValid || started.BuildingName != preview.ZoneType)
            return false;
        preview.Get<WorldObjectStateChart>()!.UpdateEntityId(started.ReferenceId);
        return true;
    }
}
