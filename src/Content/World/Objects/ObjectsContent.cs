/*
 * Gives the asset service its placeholder for objects without a model, and maps blockers and spawn
 * points to the unseen kind, which must happen before `ObjectTemplates.Finish` copies the kinds of
 * archetypes to their types.
 */
namespace Pallmere.Content.World;

internal static class ObjectsContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Services.WorldAssetService = new WorldAssetService { Placeholder = Placeholders.For };
        content.Objects.SetKind(ZoneArchetype.Blocker, ObjectKinds.Unseen);
        content.Objects.SetKind(ZoneArchetype.SpawnPoint, ObjectKinds.Unseen);
    }
}
