/*
 * Draws one RandomAudioContainer by weight and passes the call on to it, so that container applies
 * its own volume, pitch and clip order. A missing list or a dead source makes the play methods do
 * nothing, while an empty list ends in the exception of GetAudioElement.
 */
namespace Pallmere.Shared.Audio;

/// <summary>Plays one of several containers, chosen at random by their weights.</summary>
[Spare]
public sealed class WeightedRandomAudioContainer : AudioContainer
{
    public WeightedAudioElement[]? WeightedAudioElements { get; init; }

    public override void Play(AudioSource? audioSource, float delay, bool loop)
    {
        if (WeightedAudioElements != null && audioSource.IsAlive())
            GetAudioElement().Play(audioSource, delay, loop);
    }

    public override void PlayOneShot(AudioSource? audioSource, float delay, bool loop)
    {
        if (WeightedAudioElements != null && audioSource.IsAlive())
            GetAudioElement().PlayOneShot(audioSource, delay, loop);
    }

    public override AudioElement GetRandomClip() => GetAudioElement().GetRandomClip();

    private RandomAudioContainer GetAudioElement()
    {
        var elements = WeightedAudioElements ?? [];
        // With weights 1 and 3 the draw lies between 0 and 4. A draw of 2.5 exceeds 1, leaves 1.5,
        // and so selects the second element.
        var draw = new RangedFloat(0, elements.Sum(static element => element.Weight)).GetRandomValue();
        foreach (var element in elements)
        {
            if (draw <= element.Weight)
                return element.RandomAudioContainer;
            draw -= element.Weight;
        }

        // Rounding errors may lead past the last element.
        return elements.LastOrDefault()?.RandomAudioContainer ?? throw new InvalidOperationException($"{Name} has no sound to choose.");
    }
}

public sealed class WeightedAudioElement
{
    public float Weight;
    public required RandomAudioContainer RandomAudioContainer;
}
