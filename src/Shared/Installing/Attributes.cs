namespace Pallmere.Shared.Installing;

/// <summary>
/// Marks a field that is filled with a service. Services and states use its interface as the field's type. Components may also use its
/// class, if exactly one service has that class.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InstallAttribute : Attribute;

/// <summary>Marks a member of an installer whose value is provided as a service under this interface.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BindInterfaceAttribute(Type interfaceType) : Attribute
{
    public Type InterfaceType { get; } =
        interfaceType.IsInterface ? interfaceType : throw new InvalidCastException($"{interfaceType.FullName} has to be an interface.");
}
