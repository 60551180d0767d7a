namespace Pallmere.Shared.Utils;

/// <summary>A parameter of an animator that can also be set while its object is hidden.</summary>
[Spare]
public sealed class SafeAnimatorParameter : Component
{
    private object? _value;

    public enum ParameterType
    {
        Float = 0,
        Int = 1,
        Bool = 2,
    }

    public required ParameterType ParamType { get; init; }
    public required string ParameterName { get; init; }
    public required Animator Animator { get; init; }

    /// <param name="value">A value of the parameter's type. The animator gets an integer as a float.</param>
    public void SetValue(object? value)
    {
        _value = value;
        if (IsRunning)
            Apply();
    }

    protected override void OnEnabled() => Apply();

    private void Apply()
    {
        if (_value == null)
            return;
        if (ParamType == ParameterType.Bool)
            Animator.SetBool(ParameterName, (bool)_value);
        else if (ParamType is ParameterType.Float or ParameterType.Int)
            Animator.SetFloat(ParameterName, ParamType == ParameterType.Int ? (int)_value : (float)_value);
        else
            PallmereCoreLogger.Error($"No handling for {ParamType} in Animator.");
    }
}
