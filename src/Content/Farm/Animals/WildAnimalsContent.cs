namespace Pallmere.Content.Farm;

internal static class WildAnimalsContent
{
    private const float FoxScale = 1.7f;

    public static void AddTo(ContentBuilder content)
    {
        content.Objects.SetKind(ZoneArchetype.AnimalEncounter, ObjectKinds.WildAnimal(content.Sounds.Effects.Fox));
        content.Objects.Add(Key.AE_fox, Fox);
    }

    private static SceneObject Fox()
    {
        var fox = new SceneObject("Fox");
        var body = Kinds.Body("Fox", Animals.Fox);
        body.SetParent(fox);
        body.Transform.LocalScale = new Vector3(FoxScale);
        body.Transform.LocalRotation = Rotation.Euler(0, 190, 0);
        body.Add(AnimalClips.Fox.NewAnimator());
        return fox.Add(new AnimalEncounterView
        {
            AnimalEncounterViewType = HudViews.WorldObjects.AnimalEncounterScreenViewType,
            ActionCamera = WorkshopViews.AddCloseUp(fox, distance: 10),
        }).SceneObject;
    }
}
