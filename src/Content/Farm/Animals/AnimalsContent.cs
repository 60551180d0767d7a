/*
 * Registers the farm animals and their troughs. For each animal the local Add ties a behaviour
 * from ObjectKinds and a function that builds the model to the same key. Body assembles the animal
 * from a figure, an animator and a view, and Trough does the same for a feeding slot. Both run
 * only when an object is built, so the random differences are drawn anew for each animal.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Farm;

internal static class AnimalsContent
{
    /// <summary>The materials with the colours of the coats. Each colours the whole animal, whose model has the lightest coat.</summary>
    private static readonly Material[] Coats = [Materials.Solid, Coat(0xe8ad6e), Coat(0xfff0cc), Coat(0xb9aca6)];

    public static void AddTo(ContentBuilder content)
    {
        var objects = content.Objects;
        var sounds = content.Sounds.Effects;
        Add(Chicken, sounds.Hen, static () => Body("Hen", static () => Animals.Chicken(), AnimalClips.Chicken, scale: 1.25f));
        Add(Cow, sounds.Cow, static () => Body("Cow", static () => Animals.Cow(), AnimalClips.Cow));
        Add(Sheep, sounds.Sheep, static () => Body("Sheep", static () => Animals.Sheep(), AnimalClips.Sheep));
        Add(Pig, sounds.Pig, static () => Body("Pig", static () => Animals.Pig(), AnimalClips.Pig));

        // The behaviour is set once for the whole archetype, so the four slots below only need a
        // model.
        objects.SetKind(ZoneArchetype.FeedingSlot, ObjectKinds.Trough(sounds));
        objects.Add(ChickensFeedingSlot, static () => Trough(PenModels.ChickenTrough));
        objects.Add(CowsFeedingSlot, static () => Trough(PenModels.HayRack));
        objects.Add(SheepFeedingSlot, static () => Trough(PenModels.HayRack));
        objects.Add(PigsFeedingSlot, static () => Trough(PenModels.PigTrough));

        content.Bubbles[GameWorldOverlayService.GameWorldOverlayType.AnimalFeedback] = "AnimalBubble";
        content.Hud.Screen(nameof(AnimalExhaustedView)).WithCurrencies(coins: true, diamonds: true);

        void Add(Key animal, AudioContainer voice, Func<SceneObject> view)
        {
            objects.SetKind(animal, ObjectKinds.Animal(sounds, voice));
            objects.Add(animal, view);
        }
    }

    /// <summary>
    /// The outer object keeps its own scale and rotation, and only the body inside is enlarged and
    /// turned. What is attached to the outer object, such as the boost effect, is therefore
    /// unaffected by the random turn.
    /// </summary>
    private static SceneObject Body(string name, Func<Figure> figure, AnimalClips clips, float scale = 1)
    {
        var animal = new SceneObject(name);
        var body = Kinds.Body(name, figure);
        body.SetParent(animal);
        // The animals differ slightly, so that they don't all stand the same way and eat at the same time.
        body.Transform.LocalScale = new Vector3(scale);
        body.Transform.LocalRotation = Rotation.Euler(0, Luck.Dice.Range(110, 300), 0);
        // NewAnimator returns a new animator at each call, so the speed set on it changes this
        // animal alone.
        var animator = body.Add(clips.NewAnimator());
        // A cow's meal lasts 7 * 1.1 = 7.7 seconds at speed 1, and so between about 6.7 and 9.1
        // seconds here.
        animator.Speed = Luck.Dice.Range(0.85f, 1.15f);
        // The coats are shared between all animals: changing one of these materials would recolour
        // every animal that wears it.
        body.Add(new AnimalPatternSwitcher { Patterns = Coats });
        animal.Add(new AnimalView
        {
            AnimatorAccess = body.Add(new AnimatorAccess { Animator = animator }),
            NpcBoostEffect = VisualEffects.Lasting(VisualEffects.Sparkle, animal),
        });
        return animal;
    }

    private static SceneObject Trough(ModelKit kit)
    {
        var trough = kit.Make();
        // The kit must have a part named PenModels.Feed. The exclamation mark only silences the
        // compiler, so without that part the view would get null.
        trough.Add(new FeedingSlotView { Feed = trough.Find(PenModels.Feed)! });
        return trough;
    }

    private static Material Coat(uint dye) => new() { Name = "Coat", Color = Color.FromRgb(dye) };
}
