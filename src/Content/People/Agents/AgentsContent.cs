using Pallmere.Design;

namespace Pallmere.Content.People;

internal static class AgentsContent
{
    public static void AddTo(ContentBuilder content)
    {
        var objects = content.Objects;
        var services = content.Services;
        var sounds = content.Sounds.Effects;
        objects.SetKind(Key.PlayerCharacter, ObjectKinds.Farmer);
        objects.Add(Key.PlayerCharacter, () => CharacterViews.Human(Humans.Avatar(isFemale: true, sounds)), AssetVariation.Female);
        objects.Add(Key.PlayerCharacter, () => CharacterViews.Human(Humans.Avatar(isFemale: false, sounds)), AssetVariation.Male);

        objects.SetKind(NewKeys.FarmDog, ObjectKinds.Pet(AnimalClips.Fox));
        objects.Add(NewKeys.FarmDog, static () => CharacterViews.Animal(Kinds.Body("Dog", Animals.Dog), AnimalClips.Fox));

        var companion = ObjectKinds.Companion(() => new AdventureNpcControlLayer
        {
            InteractionQueueService = services.InteractionQueueService, CinematicService = services.CinematicService,
        });
        foreach (var (key, look) in Villagers.ByKey)
        {
            objects.SetKind(key, key == Key.NPC_Productions_Feedmill_F ? ObjectKinds.Guide : ObjectKinds.Neighbour);
            objects.Add(key, () => CharacterViews.Human(Humans.Worker(Humans.Person(look, sounds))));
            content.Assets.Add(AssetCategory.Ui3dPrefab, key, () => new Template(() => Humans.Person(look, sounds)));
            content.Assets.Add(
                AssetCategory.StateChartPrefab, key, AssetVariation.AdventureNpc, () =>
                    new Template(() => WorldObjectBuilder.Build(key, companion)));
        }
    }
}
