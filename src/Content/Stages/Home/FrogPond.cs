/*
 * Builds the pond's model and gives it a looping croak with pauses from 1 to 4, along with a child
 * object whose trigger box marks the area around it.
 */
using static Pallmere.Content.Art.Palette;

namespace Pallmere.Content.Stages;

/// <summary>The still water below the bridge, in which frogs croak while a character is near.</summary>
public static class FrogPond
{
    public const string Name = "Frog pond";

    /// <summary>
    /// This is the full width of the trigger box, not a radius, so it reaches 8 to each side of the
    /// pond.
    /// </summary>
    private const float Earshot = 16;

    /// <summary>
    /// The frogs sit at 0.7 and 1 from the middle, so the pair isn't symmetrical.
    /// </summary>
    public static Sculptor Frogs() => new Sculptor()
        .Put(Plants.LilyPads(), default)
        .Around(default, 2, static (s, i) => s.At(new(0, 0.02f, 0.7f + i * 0.3f), static frog => frog
            .Paint(Fern).Post(default, 0.34f, 0.34f, 0.02f, 7)
            .Paint(Moss, Sprout).Blob(new(0, 0.12f, 0), new(0.15f, 0.12f, 0.19f), 0, 1, 0)
            .Twice(static side => side
                .Paint(Moss).Blob(new(0.15f, 0.06f, 0.08f), new(0.07f, 0.06f, 0.12f), 0, 1, 0)
                .Paint(Daisy).Ball(new(0.07f, 0.24f, -0.09f), 0.045f))));

    internal static SceneObject Build(SoundEffects sounds)
    {
        var pond = Kinds.Thing(Name, Frogs);
        pond.Add(sounds.NewWorldSource());
        var shore = new SceneObject("Shore", pond);
        shore.Add(new BoxCollider { IsTrigger = true, Size = new Vector3(Earshot, 6, Earshot) });
        shore.Add<ColliderTrigger>();
        pond.Add(new WorldAudioSourceComponent { AudioContainer = sounds.Frog, Loop = true, MinTimeOut = 1, MaxTimeOut = 4 });
        return pond;
    }
}
