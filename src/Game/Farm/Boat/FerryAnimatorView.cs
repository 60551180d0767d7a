namespace Pallmere.Game.Farm;

public readonly record struct BoatArrivedEvent : IMessage;

/// <summary>Moves the ferry along the river and rocks it on the waves. Its parent marks the mooring.</summary>
public sealed class FerryAnimatorView : Component, IUpdate
{
    private const float TripSeconds = 9;

    /// <summary>The share of the way in on which the ferry turns around, so that it is ready to leave.</summary>
    private const float TurningShare = 0.3f;

    private const float TurningRoom = 2.4f;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAudioService AudioService = null!;

    private float _way;
    private bool _isComingIn;

    /// <summary>The distance from the mooring to where the ferry is out of sight.</summary>
    public required Vector3 FarAway { get; init; }

    public required AudioContainer DepartureSound { get; init; }

    /// <summary>Called when the engine starts and stops.</summary>
    public required Action<bool> SetUnderSteam { get; init; }

    public bool IsSwimming { get; set; } = true;

    public bool IsMoored => _way == 0;

    public bool IsOutOfSight => _way == 1;

    public void Arrive(bool instantly) => Sail(0, instantly, () => MessageHub.Publish(new BoatArrivedEvent()));

    public void Depart(bool instantly)
    {
        Sail(1, instantly, null);
        if (!instantly)
            AudioService.PlayAudio(DepartureSound, 0, AudioChannel.Effects);
    }

    public void Update()
    {
        var swell = IsSwimming ? (float)Time.Now : 0;
        var turn = _isComingIn ? Eases.InOutSine(Math.Min(1, _way / TurningShare)) : 0;
        var aside = TurningRoom * (_isComingIn ? MathF.Sin(turn * MathF.PI) : 0);
        Transform.LocalPosition = FarAway * _way + new Vector3(0, 0.04f * MathF.Sin(swell * 1.3f), aside);
        Transform.LocalRotation = Rotation.Euler(1.2f * MathF.Sin(swell * 0.9f), 180 * turn, 0);
        Transform.LocalScale = new Vector3(Math.Clamp((1 - _way) * 12, 0.001f, 1));
    }

    private void Sail(float end, bool instantly, Action? then)
    {
        Tween.KillAll(this);
        _isComingIn = end == 0;
        _way = instantly ? end : _way;
        SetUnderSteam(!instantly);
        if (instantly)
            return;

        Tween.Value(_way, end, TripSeconds, way => _way = way).With(Eases.InOutSine).For(this).Then(() =>
        {
            SetUnderSteam(false);
            then?.Invoke();
        }).Play();
    }
}
