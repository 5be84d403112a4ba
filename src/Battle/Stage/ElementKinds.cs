/// <summary>The following kinds of elements are for a stage editor. Fights treat them all alike.</summary>
public class BTBattleDroid : BTElement;
public class BTDrone : BTElement;
public class BTDuck : BTElement;
public class BTEffectBallAttack : BTElement;
public class BTEffectBallHp : BTElement;
public class BTObstacle : BTElement;
public class BTOpteris : BTElement;
public class BTTreatTower : BTElement;
