/*
 * Connects kinds of obstacles to their behavior from ObjectKinds, and then adds their models
 * through ObstacleLooks. Ordinary collectables and those from resource factories behave alike,
 * while large rocks and totems have kinds of their own.
 */
using Pallmere.Design;

namespace Pallmere.Content.World;

internal static class CollectingContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Objects.SetKind(ZoneArchetype.Collectable, ObjectKinds.Obstacle(content.Sounds.Effects));
        content.Objects.SetKind(ZoneArchetype.ResourceFactoryCollectableType, ObjectKinds.Obstacle(content.Sounds.Effects));
        content.Objects.SetKind(ZoneArchetype.MultiCollectable, ObjectKinds.GreatObstacle(content.Sounds.Effects));
        content.Objects.SetKind(ZoneArchetype.TotemPole, ObjectKinds.Totem(content.Sounds.Effects));
        ObstacleLooks.AddTo(content.Objects);
        content.Objects.Add(NewKeys.Waypost, Totems.Waypost);
    }
}
