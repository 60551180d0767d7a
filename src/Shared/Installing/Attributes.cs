namespace Pallmere.Shared.Installing;

/// <summary>
/// Asks for a service. Services and states name its interface. Components may also name its class, where exactly one service has it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InstallAttribute : Attribute;

/// <summary>Offers what a member of an installer holds under an interface.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BindInterfaceAttribute(Type interfaceType) : Attribute
{
    public Type InterfaceType { get; } =
        interfaceType.IsInterface ? interfaceType : throw new InvalidCastException($"{interfaceType.FullName} has to be an interface.");
}
