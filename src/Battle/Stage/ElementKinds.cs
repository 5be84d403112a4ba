/// <summary>The kinds that an editor of stages offers; the fight treats them alike.</summary>
public class BTBattleDroid : BTElement;
public class BTDrone : BTElement;
public class BTDuck : BTElement;
public class BTEffectBallAttack : BTElement;
public class BTEffectBallHp : BTElement;
public class BTObstacle : BTElement;
public class BTOpteris : BTElement;
public class BTTreatTower : BTElement;
