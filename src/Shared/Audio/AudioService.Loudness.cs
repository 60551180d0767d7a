/*
 * Keeps the mixer and the stored settings in step: changes of loudness, volume and muting go
 * through SetLoudness, which writes both. Conversions between volume and decibels depend on the
 * base loudness in the state, so StoreInitialAudioLoudness has to run before them, as it does once
 * the event config has loaded.
 */
namespace Pallmere.Shared.Audio;

/// <summary>The loudness of each channel. The mixer and the device's storage use decibels; players use a volume from 0 to 1.</summary>
public sealed partial class AudioService
{
    public const float MinLoudnessLevel = -80;
    public const float AmbientLoudnessLevel = -10;
    public const string VolumeChannelSuffix = "Volume";

    /// <summary>Sets the loudness and stores it.</summary>
    public void SetLoudness(AudioChannel channel, float loudness)
    {
        // The mixer's parameter is the channel's name plus the suffix, such as "MusicVolume", so
        // renaming an enum member breaks the link.
        AudioMixer.Set(channel + VolumeChannelSuffix, loudness);
        SaveLoudness(channel, loudness);
    }

    public float GetLoudness(AudioChannel channel) => AudioMixer.Get(channel + VolumeChannelSuffix);

    public void SaveLoudness(AudioChannel channel, float loudness)
    {
        LocalPersistenceService.SetFloat(channel.ToString(), loudness, false);
        LocalPersistenceService.Save();
    }

    public float GetLastSavedLoudness(AudioChannel channel) => LocalPersistenceService.GetFloat(channel.ToString(), 0, false);

    /// <summary>Ambient sounds are as loud as the effects.</summary>
    public void RestoreLastSavedLoudnesses()
    {
        var effects = GetLastSavedLoudness(AudioChannel.Effects);
        SetLoudness(AudioChannel.Master, GetLastSavedLoudness(AudioChannel.Master));
        SetLoudness(AudioChannel.Music, GetLastSavedLoudness(AudioChannel.Music));
        SetLoudness(AudioChannel.Effects, effects);
        // Ambient follows the effects only as on or off: effects at -30 give -10, and effects at
        // -80 give -80.
        SetLoudness(AudioChannel.Ambient, effects > MinLoudnessLevel ? AmbientLoudnessLevel : MinLoudnessLevel);
    }

    /// <summary>Reads the loudness that the mixer was created with. Its current values may be those of a muted mixer.</summary>
    public void StoreInitialAudioLoudness()
    {
        State.MasterBaseLoudness = AudioMixer.GetAuthored(AudioChannel.Master + VolumeChannelSuffix);
        State.MusicBaseLoudness = AudioMixer.GetAuthored(AudioChannel.Music + VolumeChannelSuffix);
        State.EffectsBaseLoudness = AudioMixer.GetAuthored(AudioChannel.Effects + VolumeChannelSuffix);
    }

    /// <summary>
    /// Ambient, Ui and HighPriority throw, and so does SetVolume for them, because it needs the
    /// span.
    /// </summary>
    public float GetBaseLoudness(AudioChannel channel) => channel switch
    {
        AudioChannel.Master => State.MasterBaseLoudness,
        AudioChannel.Music => State.MusicBaseLoudness,
        AudioChannel.Effects => State.EffectsBaseLoudness,
        _ => throw new KeyNotFoundException($"The channel {channel} has no level of its own."),
    };

    /// <summary>
    /// Muting overwrites the stored loudness, so unmuting returns to the mixer's base level and not
    /// to the level before.
    /// </summary>
    public void ToggleMuting(AudioChannel channel, bool isMuted) =>
        SetLoudness(channel, isMuted ? MinLoudnessLevel : GetBaseLoudness(channel));

    public void EnableAmbientSound() => SetLoudness(AudioChannel.Ambient, AmbientLoudnessLevel);

    public void DisableAmbientSound() => SetLoudness(AudioChannel.Ambient, MinLoudnessLevel);

    public void SetVolume(AudioChannel channel, float volume) => SetLoudness(channel, VolumeToLoudness(channel, volume));

    public float GetVolume(AudioChannel channel) => LoudnessToVolume(channel, GetLoudness(channel));

    /// <summary>Converts a volume so that half of it sounds about half as loud.</summary>
    public float VolumeToLoudness(AudioChannel channel, float volume)
    {
        var span = SpanOf(channel);
        // With a base of 0 the span is 80: volume 1 gives 0, 0.0625 gives 0.5 * 80 - 80 = -40, and
        // 0 gives -80.
        return MathF.Pow(volume, 0.25f) * span - span;
    }

    public float LoudnessToVolume(AudioChannel channel, float loudness)
    {
        // Inverts VolumeToLoudness: with a span of 80, -40 gives 0.5 to the fourth power, 0.0625.
        // The channel is tested first because SpanOf would throw for the others.
        if (channel is AudioChannel.Master or AudioChannel.Music or AudioChannel.Effects)
            return MathF.Pow((loudness + SpanOf(channel)) / SpanOf(channel), 4);
        Log.Error($"Argument our of range channel {channel}");
        return 0;
    }

    private float SpanOf(AudioChannel channel) => Math.Abs(MinLoudnessLevel - GetBaseLoudness(channel));
}
