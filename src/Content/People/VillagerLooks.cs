/*
 * Registers a template for each villager, whose figure is built by a factory.
 */
namespace Pallmere.Content.People;

internal static class VillagerLooks
{
    public static void AddTo(ObjectTemplates objects)
    {
        foreach (var (type, villager) in Villagers.ByKey)
            objects.Add(type, () => Humans.Person(villager));
    }
}
