namespace Pallmere.Game.Hud;

/// <summary>Plays a sound when coins, diamonds or experience land in their counters.</summary>
public sealed class DropArrivalSounds : Component
{
    /// <summary>The seconds between two sounds. Many sounds at once would add up to a very loud one.</summary>
    private const float ShortestPause = 0.09f;

    [Install] public IAudioService AudioService = null!;
    [Install] public MessageHub MessageHub = null!;

    public AudioContainer? CoinSound;
    public AudioContainer? DiamondSound;
    public AudioContainer? ExperienceSound;

    private double _quietUntil;

    protected override void OnEnabled() => MessageHub.Subscribe<ResourceDropArrivedEvent>(Play, this);

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    private void Play(ResourceDropArrivedEvent arrival)
    {
        var sound = arrival.Resource switch
        {
            Key.SoftCurrency => CoinSound,
            Key.HardCurrency => DiamondSound,
            Key.CharacterXp => ExperienceSound,
            _ => null,
        };
        if (sound == null || Time.Now < _quietUntil)
            return;

        _quietUntil = Time.Now + ShortestPause;
        AudioService.PlayAudio(sound, 0, AudioChannel.Ui);
    }
}
