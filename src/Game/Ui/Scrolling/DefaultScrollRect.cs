namespace Pallmere.Game.Ui;

/// <summary>A scroll view with a wheel speed of its own, which a browser may turn around.</summary>
[Spare]
public sealed class DefaultScrollRect : ScrollView
{
    /// <summary>What counts as the usual step of the wheel.</summary>
    public const float DefaultScrollSensitivity = 30;

    public float ScrollSpeed { get; set => SetupScrolling(field = value, ReverseScrollDirectionInWebGL); } = 1;

    public bool ReverseScrollDirectionInWebGL { get; set => SetupScrolling(ScrollSpeed, field = value); }

    public float ScrollSensitivity => WheelSensitivity * DefaultScrollSensitivity;

    private void SetupScrolling(float speed, bool isReversed) => WheelSensitivity = isReversed && ApplicationHelper.IsWebGL() ? -speed : speed;
}
