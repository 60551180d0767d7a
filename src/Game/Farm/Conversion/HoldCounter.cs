namespace Pallmere.Game.Farm;

/// <summary>
/// Decides how fast a good is counted while the player holds it. It begins slowly and becomes so fast that a full bar takes a few seconds.
/// </summary>
public sealed class HoldCounter
{
    private float _pressDuration;
    private float _incrementationAmount;
    private float _incrementationSoundPause;
    private float _fastSpeed;
    private float _speed;

    /// <summary>The number of steps in a second at the beginning.</summary>
    public float BasicIncrementationSpeed { get; init; } = 5;

    public float FastModeDelay { get; init; } = 1;

    public float SecsForMaxFastModeSpeed { get; init; } = 2;

    public float SecsToFillBarInFastMode { get; init; } = 2;

    public float MinimumIncrementationSoundPause { get; init; } = 0.1f;

    public void Start(int itemsOfFullBar)
    {
        _pressDuration = _incrementationAmount = _incrementationSoundPause = 0;
        _fastSpeed = Math.Max(BasicIncrementationSpeed, itemsOfFullBar / SecsToFillBarInFastMode);
    }

    /// <returns>Whether the next step is due. Even a long frame only makes one step.</returns>
    public bool Advance(float seconds)
    {
        _pressDuration += seconds;
        _incrementationSoundPause -= seconds;
        _speed = float.Lerp(
            BasicIncrementationSpeed, _fastSpeed, Math.Clamp((_pressDuration - FastModeDelay) / SecsForMaxFastModeSpeed, 0, 1));
        _incrementationAmount += _speed * seconds;
        var isDue = _incrementationAmount >= 1;
        _incrementationAmount %= 1;
        return isDue;
    }

    public bool TakeSound()
    {
        if (_incrementationSoundPause > 0)
            return false;
        _incrementationSoundPause += Math.Max(MinimumIncrementationSoundPause, 1 / _speed);
        return true;
    }
}
