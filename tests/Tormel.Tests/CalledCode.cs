using System.Reflection;
using System.Reflection.Emit;

namespace Tormel.Tests;

/// <summary>Finds the methods that compiled code calls.</summary>
static class CalledCode
{
    const BindingFlags All =
        BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static
        | BindingFlags.DeclaredOnly;

    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes)
        .GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => code.Value);

    /// <param name="isOwn">What the first calls of the second doesn't count.</param>
    public static HashSet<MethodBase> Find(
        IEnumerable<Assembly> assemblies,
        Func<MethodBase, MethodBase, bool> isOwn
    ) =>
        [
            .. from type in assemblies.SelectMany(static one => one.GetTypes())
            from caller in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All))
            from called in CallsOf(caller)
            where !isOwn(caller, called)
            select called,
        ];

    static IEnumerable<MethodBase> CallsOf(MethodBase caller)
    {
        var code = caller.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < code.Length; )
        {
            // The second half of the instructions has two bytes, the first of which is 0xFE.
            var instruction = codes[code[at] == 0xFE ? (short)(0xFE00 | code[++at]) : code[at]];
            at++;
            if (instruction.OperandType == OperandType.InlineMethod)
                yield return Definition(caller, BitConverter.ToInt32(code, at));
            at += instruction.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget
                or OperandType.ShortInlineI
                or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    /// <summary>The method as it was written, without what its type parameters stand for here.</summary>
    static MethodBase Definition(MethodBase caller, int token)
    {
        var called = caller.Module.ResolveMethod(
            token,
            caller.DeclaringType!.GetGenericArguments(),
            caller.IsGenericMethod ? caller.GetGenericArguments() : null
        )!;
        return called.Module.ResolveMethod(called.MetadataToken)!;
    }
}
