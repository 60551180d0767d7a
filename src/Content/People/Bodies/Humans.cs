namespace Pallmere.Content.People;

/// <summary>Creates people who can move. The returned object has the animator, and the components that listen to it.</summary>
public static class Humans
{
    /// <summary>Creates a person whose look never changes.</summary>
    public static SceneObject Person(PersonLook look, SoundEffects? sounds = null) =>
        Person(look, HumanAnimator.Create(sounds, look.Habit), sounds);

    /// <inheritdoc cref="Person(PersonLook, SoundEffects)"/>
    public static SceneObject Person(PersonLook look, Animator animator, SoundEffects? sounds = null)
    {
        var person = Body(look.Name, animator, sounds);
        var outfit = look.Outfit(look.IsFemale);
        Wear(outfit.Skin, look.Face.On(look.Skin, look.IsFemale));
        Wear(outfit.Clothes, look.Clothes);
        Wear(look.HairStyle(look.IsFemale), new(look.Hair, look.Hat, look.Ribbon, Color.White));
        if (look.OnHead is { } accessory)
        {
            Kinds.Thing($"{look.Name}'s accessory", accessory, isOnGround: false)
                .SetParent(person.Find(Skeleton.Head), keepWorldPlacement: false);
        }

        person.Add(new CombinedCharacterRig { RootBone = person.Find(Skeleton.Root)!.Transform });
        return person;

        void Wear(BodyPart part, CharacterBodyPartColorSet dyes) =>
            dyes.ApplyTo(part.Template.Instantiate(person).GetInChildren<Renderer>(includeInactive: true)!.OwnMaterial());
    }

    /// <summary>Creates the player's figure, whose clothes can be changed.</summary>
    public static SceneObject Avatar(bool isFemale, SoundEffects? sounds = null)
    {
        var avatar = Body(isFemale ? "Female avatar" : "Male avatar", HumanAnimator.Create(sounds), sounds);
        avatar.Add(new CharacterCustomizationView
        {
            IsFemale = isFemale,
            RootBone = avatar.Find(Skeleton.Root)!.Transform,
            ChestBone = avatar.Find(Skeleton.Chest)!.Transform,
            HeadBone = avatar.Find(Skeleton.Head)!.Transform,
        });
        return Worker(avatar);
    }

    /// <summary>Lets the hits of a tool show an effect, make a sound and reach the charts.</summary>
    public static SceneObject Worker(SceneObject body)
    {
        body.Add<VisualEffectTrigger>();
        body.Add<AnimatorEventTrigger>();
        body.Add<WorldAnimationAudioTrigger>();
        return body;
    }

    private static SceneObject Body(string name, Animator animator, SoundEffects? sounds)
    {
        var body = new SceneObject(name);
        Skeleton.AddTo(body);
        if (sounds != null)
            body.Add(sounds.NewWorldSource());
        body.Add(animator);
        return body;
    }
}
